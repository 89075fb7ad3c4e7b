import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { BottomSheet, SheetOption } from '../../../base/components/BottomSheet';
import type { Id, RootState } from '../../../base/types';
import { tolm_red } from '../../../contants/styles';
import { entryFollow, entryUi, entryUiAction, pinEntryAction, pinUi, saveUiAction, uiState } from '../../actions';
import { ENTRY } from '../../permissions';
import { entryFollowSelector, entrySelector, hasPinSelector } from '../../selectors';
import { hasPermissionUiAction } from '../../../organisation/actions';
import { hasGroupSelectors, hasPermissionsSelectors } from '../../../organisation/selectors';
import { showAlert } from '../../../platform/alert';
import { showToast } from '../../../platform/toast';
import { getCompanyId, getMeId } from '../../../session/selectors';
import { HOST, SSL } from '../../../settings/editions';
import { copyEntryLink } from './copyEntryLink';

/** Ten million days, in milliseconds. */
const WITHOUT_END = 864e12;

interface Props {
  groupId: Id;
  entryId: Id;
  onClose: () => void;
  onRemove?: (() => void) | undefined;
  /** Called once the entry is among what the user keeps. */
  onSaved: () => void;
}

const getPermissions = (state: RootState, groupId: Id) =>
  hasPermissionsSelectors.getItemField(state, hasGroupSelectors.getCurrentSearchKey(state), groupId, 'permissions') as Iterable<string> | undefined;

const site = `${SSL ? 'https' : 'http'}://${HOST}`;

/** Whether there is anything to offer: for groups that is known once the user's rights in them are. */
export const hasEntryOptions = (state: RootState, groupId: Id) => groupId === getMeId(state) || Boolean(getPermissions(state, groupId));

export const mayEditEntry = (state: RootState, groupId: Id, entryId: Id) => {
  const meId = getMeId(state);
  return groupId !== meId && (entrySelector.getUserId(state, entryId) === meId || new Set(getPermissions(state, groupId)).has(ENTRY.UPDATE));
};

/** What the user may do with an entry of a group. */
export function EntryOptionsSheet({ groupId, entryId, onClose, onRemove, onSaved }: Props) {
  const dispatch = useDispatch();
  const meId = useSelector(getMeId);
  const companyId = useSelector(getCompanyId);
  const permissions = useSelector((state: RootState) => getPermissions(state, groupId));
  const isMine = useSelector((state: RootState) => entrySelector.getUserId(state, entryId) === meId);
  const mayEdit = useSelector((state: RootState) => mayEditEntry(state, groupId, entryId));
  const isPinned = useSelector((state: RootState) => hasPinSelector.isPinned(state, groupId, entryId));
  const isFollowed = useSelector((state: RootState) => entryFollowSelector.getField(state, entryId, 'followed') === true);
  const settings = useSelector((state: RootState) => entrySelector.getSettings(state, entryId));
  const isSilent = settings.get('disableComment') === true;
  useEffect(() => void dispatch(entryFollow.get(entryId)), [dispatch, entryId]);

  const isOwnPage = groupId === meId;
  // The group has asked already, but its request may have been lost. What needs no permission is offered all the same.
  const [isAsking, setAsking] = useState(!permissions && !isOwnPage);
  useEffect(() => {
    if (isAsking) dispatch(hasPermissionUiAction.getGroupsPermission(meId, companyId, groupId, 'full', { fetchIsFinished: () => setAsking(false) }));
  }, [dispatch, isAsking, meId, companyId, groupId]);

  if (!permissions && isAsking) {
    return (
      <BottomSheet label="Tùy chọn bài viết" onClose={onClose}>
        <ActivityIndicator accessibilityLabel="Đang tải" style={styles.loading} />
      </BottomSheet>
    );
  }
  const held = new Set(permissions);
  const mayDelete = !isOwnPage && (isMine || held.has(ENTRY.DELETE));
  const mayPin = held.has(ENTRY.PIN);

  const choose = (act: () => unknown) => () => {
    onClose();
    void act();
  };
  const follow = () => {
    dispatch(entryUi.follow(meId, groupId, entryId, !isFollowed));
    showToast(isFollowed ? 'Đã bỏ theo dõi bài viết này' : 'Đã theo dõi bài viết');
  };
  const save = () => {
    dispatch(saveUiAction.add(meId, entryId));
    dispatch(uiState.showSaved(true, entryId, entryId, groupId));
    showToast('Đã lưu bài viết');
    onSaved();
  };
  const pin = () => {
    dispatch(uiState.updatePinEntry(groupId, entryId));
    dispatch(pinUi.pin(groupId, entryId, WITHOUT_END));
  };
  const deleteEntry = () => {
    dispatch(entryUiAction.remove(groupId, entryId, 'DeleteEntry'));
    onRemove?.();
  };
  const remove = () =>
    showAlert('Xóa bài viết', 'Bạn có chắc chắn muốn xóa bài viết này không ?', [
      { text: 'Hủy', style: 'cancel' },
      { text: 'Xóa', style: 'destructive', onPress: choose(deleteEntry) },
    ]);
  const setSilent = (disableComment: boolean) => () =>
    dispatch(entryUi.entryConfig(groupId, entryId, JSON.stringify(settings.set('disableComment', disableComment))));

  return (
    <BottomSheet label="Tùy chọn bài viết" onClose={onClose}>
      <SheetOption
        icon={isFollowed ? 'notifications-off-outline' : 'notifications-outline'}
        label={isFollowed ? 'Bỏ theo dõi bài viết' : 'Theo dõi bài viết'}
        onPress={choose(follow)}
      />
      <SheetOption icon="bookmark-outline" label="Lưu bài viết" onPress={choose(save)} />
      {mayPin && isPinned && <SheetOption icon="pin" label="Bỏ ghim bài viết" onPress={choose(() => dispatch(pinEntryAction.deletePinEntry(groupId, entryId)))} />}
      {mayPin && !isPinned && <SheetOption icon="pin-outline" label="Ghim bài viết" onPress={choose(pin)} />}
      <SheetOption icon="link-outline" label="Sao chép liên kết" onPress={choose(() => copyEntryLink(site, groupId, entryId))} />
      {mayEdit && <SheetOption icon="create-outline" label="Sửa nội dung bài viết" onPress={choose(() => dispatch(entryUi.update(groupId, entryId)))} />}
      {mayDelete && <SheetOption icon="trash-outline" label="Xóa bài viết" color={tolm_red} onPress={remove} />}
      {mayEdit && isSilent && <SheetOption icon="chatbubble-outline" label="Bật tính năng bình luận" onPress={choose(setSilent(false))} />}
      {mayEdit && !isSilent && <SheetOption icon="chatbubble-ellipses-outline" label="Tắt tính năng bình luận" onPress={choose(setSilent(true))} />}
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ loading: { height: 104 } });
