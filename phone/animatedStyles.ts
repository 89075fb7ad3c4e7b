import type { Layouts } from './layout';
import type { View } from './tree';

interface Fiber {
  type: unknown;
  memoizedProps?: { style?: unknown } | null;
  return: Fiber | null;
}
interface AnimatedStyle {
  styleUpdaterContainer?: { current?: { __closure: { updaterFn: () => object } } };
}

/** What the program's components around a view give it as style, up to the next view. */
function* stylesOf({ handle }: View): Generator<AnimatedStyle> {
  for (let fiber = (handle as Fiber).return; fiber && typeof fiber.type !== 'string'; fiber = fiber.return) {
    for (const style of [fiber.memoizedProps?.style].flat(Infinity)) if (style) yield style as AnimatedStyle;
  }
}

/**
 * On a phone a thread of its own works out animated styles. Here the program's does, as the library itself has it do for
 * the first drawing, and they are at once what they lead to.
 */
export function createAnimatedStyles({ all, restyle }: Layouts) {
  let isDue = false;
  const update = () => {
    isDue = false;
    for (const view of [...all()]) {
      for (const { styleUpdaterContainer } of stylesOf(view)) {
        const style = styleUpdaterContainer?.current?.__closure.updaterFn();
        if (style) restyle(view, style);
      }
    }
  };
  return () => {
    if (!isDue) setTimeout(update);
    isDue = true;
  };
}
