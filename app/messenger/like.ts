/** The text that stands for a raised thumb in a message. */
export const LIKE = '=|=]';
