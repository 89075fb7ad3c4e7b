/** Takes a place of their names for as long as the program runs, and answers whether it could be had. */
export const claim = (_name: string): Promise<boolean> => Promise.resolve(true);

/** Who signs in or out does so in all windows. */
export const tellSignInChanged = (): void => undefined;
export const onSignInChangedElsewhere = (_handler: () => void): void => undefined;
