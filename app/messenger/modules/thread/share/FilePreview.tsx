import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../../../base/components';
import { FileTypeIcon } from '../../../../base/components/FileTypeIcon';
import { fontSizes, useTheme } from '../../../../contants/styles';

interface Props {
  files: { url: string; fileName: string; mime: string }[];
}

/** What is about to be sent: pictures as such, documents by name. */
export function FilePreview({ files }: Props) {
  const { titleColor } = useTheme();
  return (
    <View style={styles.files}>
      {files.map(({ url, fileName, mime }) =>
        mime.includes('image') ? (
          <Image key={url} source={url} contentFit="cover" accessibilityLabel={fileName || 'Ảnh'} style={styles.picture} />
        ) : (
          <View key={url} style={styles.document}>
            <FileTypeIcon fileName={fileName} size={28} color={titleColor} />
            <AppText text={fileName} numberOfLines={2} style={[styles.name, { color: titleColor }]} />
          </View>
        ),
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  files: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginHorizontal: 16, marginTop: 4 },
  picture: { width: 100, height: 100, borderRadius: 10, backgroundColor: '#dddfe2' },
  document: { flexDirection: 'row', alignItems: 'center', gap: 10, width: '100%', minHeight: 44 },
  name: { flex: 1, fontSize: fontSizes.large },
});
