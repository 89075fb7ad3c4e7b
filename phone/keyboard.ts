import type { Events } from './renderer';
import type { View } from './tree';

/** The system's own, as far as the program hears of it. */
export function createKeyboard({ send }: Events) {
  let focused: View | undefined;
  const counts = new Map<number, number>();
  const keyboard = {
    blur(field: View) {
      if (focused?.tag !== field.tag) return;
      focused = undefined;
      send(field, 'topBlur', {}, 1);
    },
    focus(field: View) {
      if (focused) keyboard.blur(focused);
      focused = field;
      send(field, 'topFocus', {}, 1);
    },
    type(field: View, text: string) {
      keyboard.focus(field);
      const eventCount = (counts.get(field.tag) ?? 0) + 1;
      counts.set(field.tag, eventCount);
      send(field, 'topChange', { text, eventCount }, 1);
      send(field, 'topSelectionChange', { selection: { start: text.length, end: text.length } }, 1);
    },
  };
  return keyboard;
}
