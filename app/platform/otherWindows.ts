/** How many windows can each keep a state of their own. The phone runs one program. */
export const MOST_WINDOWS: number = 1;

/** Takes something for as long as the program runs, and answers whether it could be had. */
export const claim = (_name: string): Promise<boolean> => Promise.resolve(true);

/** Signing out ends all windows. */
export const tellSignedOut = (): void => undefined;
export const onSignedOutElsewhere = (_handler: () => void): void => undefined;
