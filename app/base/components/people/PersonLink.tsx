import { useNavigation } from '@react-navigation/native';
import { useState, type ReactNode } from 'react';
import { Pressable, View, type StyleProp, type ViewStyle } from 'react-native';
import { COUNCIL_EDITION, INTERNAL_EDITION, nameApp } from '../../../settings/editions';
import type { AppNavigation } from '../../../shell/navigation/types';
import type { Id } from '../../types';
import { MemberProfileModal } from './MemberProfileModal';

interface Props {
  userId: Id;
  style?: StyleProp<ViewStyle>;
  /** Beside the name, which leads there as well. */
  isPicture?: boolean;
  children: ReactNode;
}

/** Somebody's picture or name. It leads the staff to the person's page and the council to a profile; citizens nowhere. */
export function PersonLink({ userId, style, isPicture, children }: Props) {
  const navigation = useNavigation<AppNavigation>();
  const [isProfileOpen, setProfileOpen] = useState(false);
  const open = {
    [INTERNAL_EDITION]: () => navigation.navigate('BlogApp', { blogId: userId }),
    [COUNCIL_EDITION]: () => setProfileOpen(true),
  }[nameApp];
  if (!open) return <View style={style}>{children}</View>;
  return (
    <>
      <Pressable
        accessibilityRole="link"
        hitSlop={6}
        onPress={open}
        style={({ pressed }) => [style, pressed && { opacity: 0.6 }]}
        {...(isPicture && { 'aria-hidden': true, tabIndex: -1 })}
      >
        {children}
      </Pressable>
      {isProfileOpen && <MemberProfileModal userId={userId} onClose={() => setProfileOpen(false)} />}
    </>
  );
}
