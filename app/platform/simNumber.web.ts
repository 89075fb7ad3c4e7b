/** No page is told. */
export const simNumber = (): Promise<string | undefined> => Promise.resolve(undefined);
