import Ionicons from '@expo/vector-icons/Ionicons';
import type { ImageStyle } from 'expo-image';
import type { ComponentProps } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';
import { UriImage } from '../../../../base/components';
import { isPhoto } from '../../../../base/components/files/files';
import { useAttachedFiles } from '../../../../base/components/files/useAttachedFiles';
import { webAddress } from '../../../../base/links';
import type { Id, RootState } from '../../../../base/types';
import { parseEntryContent } from '../../../../feed/parseContent';
import { entrySelector } from '../../../../feed/selectors';

/** The first picture in an entry's text, or else the first photo that came with it. */
export function useEntryPicture(entryId: Id): string | undefined {
  const entry = useSelector((state: RootState) => entrySelector.get(state, entryId));
  const photo = useAttachedFiles(entryId).find(isPhoto);
  const entities = entry ? Object.values(parseEntryContent(entry).content.entityMap) : [];
  return webAddress(entities.find(({ type, data }) => type === 'IMAGE' && data.url)?.data.url) ?? photo?.url;
}

interface Props {
  url: string | undefined;
  /** Stands where there is no picture. */
  icon: ComponentProps<typeof Ionicons>['name'];
  style: StyleProp<ViewStyle & ImageStyle>;
}

export const CardPicture = ({ url, icon, style }: Props) =>
  url ? (
    <UriImage url={url} styles={style} />
  ) : (
    <View aria-hidden style={[styles.standIn, style]}><Ionicons name={icon} size={48} color="#7c93c3" /></View>
  );

const styles = StyleSheet.create({ standIn: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#e3e9f5' } });
