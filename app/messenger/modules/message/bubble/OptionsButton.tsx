/** On the phone a long press opens a message's menu. */
export const OptionsButton = () => null;
