/** Tells the host whether messages wait to be read. On the phone it hears of them itself. */
export const showWaiting: (isWaiting: boolean) => void = () => {};
