/** How high the round button stands over the lower end of a narrow page, where it lies over texts and tiles. */
export const hostButtonRoom = () => (innerWidth < 600 ? 112 : 0);
