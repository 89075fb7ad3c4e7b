import { useDeferredValue, useSyncExternalStore } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { tolm_gray } from '../../../contants/styles';
import { usersSelector } from '../../../organisation/selectors';
import type { User } from '../../../organisation/types';
import { Contained } from '../Contained';
import { OnlineUserAvatar } from '../people/OnlineUserAvatar';
import { AppText } from '../texts/AppText';
import type { FieldStore } from './FieldStore';
import { findMentionable } from './findMentionable';
import { addMention, mentionKeyOf } from './mentions';
import { usePeopleSearch } from './usePeopleSearch';

/** Offers colleagues while the text is about to mention somebody. Lies over what is above the view that holds it. */
export function UserMentionSuggestions({ field }: { field: FieldStore }) {
  const key = useSyncExternalStore(field.follow, () => mentionKeyOf(field));
  return key ? <MentionSuggestionList searchKey={key} onAddMention={(user) => addMention(field, user)} /> : null;
}

interface ListProps {
  searchKey: string;
  onAddMention: (user: { id: string; fullName: string }) => void;
}

function MentionSuggestionList({ searchKey, onAddMention }: ListProps) {
  usePeopleSearch(searchKey);
  const users = useSelector(usersSelector.getAll);
  // The letter is on the screen before anybody is searched for.
  const suggestions = findMentionable(users, useDeferredValue(searchKey));
  if (suggestions.length === 0) return null;
  return (
    <View accessibilityRole="menu" accessibilityLabel="Nhắc đến" style={styles.box}>
      {suggestions.map((user) => {
        const id = user.get('data').get('id');
        return <Contained key={id} recordId={id}><MentionSuggestionRow user={user} onPress={onAddMention} /></Contained>;
      })}
    </View>
  );
}

function MentionSuggestionRow({ user, onPress }: { user: User; onPress: ListProps['onAddMention'] }) {
  const { id, fullName = '', account = '' } = user.get('data').toObject() as { id: string; fullName?: string; account?: string };
  return (
    <Pressable
      accessibilityRole="menuitem"
      onPress={() => onPress({ id, fullName: fullName || account })}
      style={({ pressed, hovered }: { pressed: boolean; hovered?: boolean }) => [styles.row, (pressed || hovered) && styles.active]}
    >
      <OnlineUserAvatar userId={id} size="normal" />
      <AppText numberOfLines={1} style={styles.name}>
        {fullName} <AppText style={styles.account}>({account})</AppText>
      </AppText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  box: {
    position: 'absolute',
    right: 10,
    bottom: '100%',
    left: 10,
    zIndex: 1,
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: '#AAA',
    borderRadius: 8,
    backgroundColor: '#fff',
  },
  row: { height: 46, flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 10 },
  active: { backgroundColor: '#eef1fb' },
  name: { flex: 1, color: '#000' },
  account: { color: tolm_gray },
});
