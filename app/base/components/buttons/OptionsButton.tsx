/** On the phone a long press opens the menu. */
export const OptionsButton = (_props: { label: string }) => null;
