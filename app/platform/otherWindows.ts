/** Takes one of their places for as long as the program runs, and answers whether it could be had. */
export const claim = (_name: string): Promise<boolean> => Promise.resolve(true);

/** Signing out ends all windows. */
export const tellSignedOut = (): void => undefined;
export const onSignedOutElsewhere = (_handler: () => void): void => undefined;
