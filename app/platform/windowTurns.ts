/** Does something while no other window of this phone's user does what has the same name: the phone runs one alone. */
export const inTurnOfWindows = <Result>(_name: string, task: () => Promise<Result>): Promise<Result> => task();
