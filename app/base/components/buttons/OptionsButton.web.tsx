import Ionicons from '@expo/vector-icons/Ionicons';
import { useContext } from 'react';
import { Pressable, StyleSheet, type PressableProps } from 'react-native';
import { ShowMenuContext } from './longPressMenu';

// On phones it keeps its room for the keyboard's focus only, and in narrow windows the texts need that.
const sheet = document.createElement('style');
sheet.textContent = `[data-message-options] { opacity: 0 }
  [data-message-options]:focus-visible { opacity: 1 }
  @media (hover: hover) { :hover > [data-message-options] { opacity: 1 } }
  @media (hover: none) and (max-width: 280px) { [data-message-options] { width: 20px } }`;
document.head.append(sheet);

const marked = { dataSet: { messageOptions: '' } } as PressableProps;

/** Opens the menu of a message or a comment for who has a mouse or a keyboard; it is seen when one of them comes near. */
export function OptionsButton({ label }: { label: string }) {
  const showMenu = useContext(ShowMenuContext);
  if (!showMenu) return null;
  return (
    <Pressable
      {...marked}
      accessibilityRole="button"
      accessibilityLabel={label}
      onPress={({ currentTarget }) => showMenu((currentTarget as unknown as Element).getBoundingClientRect().top)}
      style={styles.button}
    >
      <Ionicons name="ellipsis-horizontal" size={18} color="#8e8e8e" />
    </Pressable>
  );
}

const styles = StyleSheet.create({ button: { width: 44, minHeight: 36, alignItems: 'center', justifyContent: 'center' } });
