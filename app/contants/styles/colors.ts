export const tolm_blue = '#3f51b5';
export const tolm_gray = '#8e8e8e';
/** Stands for what is still awaited; it lets light and dark backgrounds through. */
export const awaited_gray = '#8e949e4d';
export const tolm_black = '#242424';
export const tolm_green = '#019875';
export const tolm_red = '#ef5350';
export const tolm_default_icon = '#3e50b4';
export const input_gray = '#f1f1f1';
export const input_gray1 = '#f2f3f5';
export const icon_gray = '#999999';
