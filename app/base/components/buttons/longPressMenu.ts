import { createContext, useContext } from 'react';
import type { GestureResponderEvent, PressableProps, ViewProps } from 'react-native';

type ShowMenu = (pageY?: number) => void;

/** Opens the menu of the message or comment around it; missing where there is none. */
export const ShowMenuContext = createContext<ShowMenu | undefined>(undefined);

/** Touches carry their place apart. */
export const pageYOf = ({ nativeEvent }: GestureResponderEvent): number | undefined =>
  nativeEvent.pageY ?? nativeEvent.changedTouches?.[0]?.pageY;

/** For whatever can be pressed inside one: a long press opens its menu, as does the screen reader's gesture for one. */
export function useLongPressMenu(): PressableProps {
  const showMenu = useContext(ShowMenuContext);
  if (!showMenu) return {};
  return {
    onLongPress: (event) => showMenu(pageYOf(event)),
    accessibilityActions: [{ name: 'longpress', label: 'Tùy chọn' }],
    onAccessibilityAction: () => showMenu(),
  };
}

/** In the browser a right click does what a long press does, unless it is meant for a marked text. */
export const rightClickMenu = (showMenu: ShowMenu | undefined): ViewProps =>
  showMenu
    ? ({
        onContextMenu: (event: MouseEvent) => {
          if (!getSelection()?.isCollapsed) return;
          event.preventDefault();
          showMenu(event.pageY);
        },
      } as ViewProps)
    : {};
