import { OrderedSet } from 'immutable';
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, TextInput, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';
import { createActionNoAppID } from '../../../../base/actions';
import { AppText, BackHeader, MediumText, OnlineUserAvatar, ThemeBackground, UserFullName } from '../../../../base/components';
import { generateUUID } from '../../../../base/generateUUID';
import type { Id } from '../../../../base/types';
import { fontSizes, useTheme } from '../../../../contants/styles';
import { getColorTheme, getHeadingColor } from '../../../../shell/selectors';

interface Props {
  memberIds: Id[];
  navigation: { goBack: () => void };
  /** The group is there. */
  onCreate: (threadId: Id) => void;
}

/** Names the group that the chosen people are to form. */
export function AddGroupScreen({ memberIds, navigation, onCreate }: Props) {
  const theme = useTheme();
  const dispatch = useDispatch();
  const colorTheme = useSelector(getColorTheme);
  const [name, setName] = useState('');
  const groupName = name.trim();
  const create = () => {
    if (!groupName) return;
    const threadId = `gid.${generateUUID()}`;
    dispatch(createActionNoAppID('MESSENGER_ADD_GROUP_UI', { memberIds: OrderedSet(memberIds), groupName, threadId, createTemp: false }));
    onCreate(threadId);
  };
  return (
    <ThemeBackground>
      <SafeAreaView style={[styles.screen, { backgroundColor: theme.backGroundTab }]}>
        <BackHeader navigationApp={navigation} text="Đặt tên nhóm" colorText={useSelector(getHeadingColor)} />
        <TextInput
          autoFocus
          accessibilityLabel="Tên nhóm"
          placeholder="Tên nhóm"
          placeholderTextColor="#6b6b6b"
          maxLength={100}
          value={name}
          onChangeText={setName}
          onSubmitEditing={create}
          style={[styles.name, { color: theme.colorTextConfig, backgroundColor: theme.backGroundMessOther, outlineColor: colorTheme }]}
        />
        <ScrollView keyboardShouldPersistTaps="handled">
          <AppText text={`Bạn và ${memberIds.length} người khác`} style={[styles.count, { color: theme.colorNickName }]} />
          {memberIds.map((userId) => (
            <View key={userId} style={styles.member}>
              <OnlineUserAvatar userId={userId} size="large" showOnline />
              <UserFullName userId={userId} numberOfLines={1} style={[styles.text, { color: theme.titleColor }]} />
            </View>
          ))}
        </ScrollView>
        <Pressable
          accessibilityRole="button"
          disabled={!groupName}
          onPress={create}
          style={[styles.create, { backgroundColor: colorTheme }, !groupName && styles.disabled]}
        >
          <MediumText text="Tạo nhóm" style={styles.label} />
        </Pressable>
      </SafeAreaView>
    </ThemeBackground>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  name: { minHeight: 44, marginHorizontal: 12, marginBottom: 8, paddingHorizontal: 16, borderRadius: 22, fontSize: fontSizes.large },
  count: { marginHorizontal: 16, marginVertical: 8, fontSize: fontSizes.small },
  member: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  text: { flex: 1, fontSize: fontSizes.large },
  create: { minHeight: 48, margin: 16, borderRadius: 24, alignItems: 'center', justifyContent: 'center' },
  disabled: { opacity: 0.4 },
  label: { color: '#fff', fontSize: fontSizes.large },
});
