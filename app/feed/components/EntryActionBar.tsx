import Ionicons from '@expo/vector-icons/Ionicons';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { MediumText } from '../../base/components';
import { LikeGlyph } from '../../base/components/LikeGlyph';
import type { Id } from '../../base/types';
import { fontSizes, useTheme } from '../../contants/styles';
import { useLikeColor } from './likeColor';
import { useLike } from './useLike';

interface Props {
  entryId: Id;
  /** Absent where the entry takes no comments. */
  onComment?: (() => void) | undefined;
}

/** What can be done about an entry. */
export function EntryActionBar({ entryId, onComment }: Props) {
  const { colorIconLikeCmt, borderColorBtnComment } = useTheme();
  const { isLiked, toggle } = useLike(entryId);
  const liked = useLikeColor();
  const likeColor = isLiked ? liked : colorIconLikeCmt;
  return (
    <View style={[styles.bar, { borderTopColor: borderColorBtnComment }]}>
      <BarButton label="Thích" color={likeColor} isPressed={isLiked} onPress={toggle}>
        <LikeGlyph color={likeColor} width={18} height={18} />
      </BarButton>
      {onComment && (
        <BarButton label="Bình luận" color={colorIconLikeCmt} onPress={onComment}>
          <Ionicons name="chatbubble-outline" size={18} color={colorIconLikeCmt} />
        </BarButton>
      )}
    </View>
  );
}

interface ButtonProps {
  label: string;
  color: string;
  isPressed?: boolean;
  onPress: () => void;
  children: ReactNode;
}

const BarButton = ({ label, color, isPressed, onPress, children }: ButtonProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    aria-pressed={isPressed}
    onPress={onPress}
    style={({ pressed }) => [styles.button, pressed && styles.pressed]}
  >
    {children}
    <MediumText text={label} style={[styles.label, { color }]} />
  </Pressable>
);

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', marginHorizontal: 15, borderTopWidth: 0.4 },
  button: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, minHeight: 46 },
  pressed: { opacity: 0.6 },
  label: { fontSize: fontSizes.small },
});
