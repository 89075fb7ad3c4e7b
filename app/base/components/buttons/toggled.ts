/** Tells assistive technology whether what a button turns on and off is on. Browsers know the one, phones the other. */
export const toggled = (isOn: boolean | undefined) => ({ 'aria-pressed': isOn, accessibilityState: { selected: isOn } });
