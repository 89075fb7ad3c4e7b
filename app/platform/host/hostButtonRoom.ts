/** How high the host's own button stands over the lower end of the page. Only the browser's stand-in has one. */
export const hostButtonRoom = () => 0;
