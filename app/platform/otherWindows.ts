/** How many windows can each keep a state of their own. The phone runs one program. */
export const MOST_WINDOWS: number = 1;

/** Takes one of their places for as long as the program runs, and answers whether it could be had. */
export const claim = (_place: number): Promise<boolean> => Promise.resolve(true);

/** Signing out ends all windows. */
export const tellSignedOut = (): void => undefined;
export const onSignedOutElsewhere = (_handler: () => void): void => undefined;
