/** As forms are dated: 05/01/2026. */
export const today = () => new Date().toLocaleDateString('en-GB');
