export const fontSizes = { small: 14, large: 16, huge: 20, time: 13 };
