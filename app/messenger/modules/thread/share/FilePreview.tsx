import { Image } from 'expo-image';
import { ScrollView, StyleSheet, View } from 'react-native';
import { AppText } from '../../../../base/components';
import { fileTitle } from '../../../../base/components/files/files';
import { FileTypeIcon } from '../../../../base/components/files/FileTypeIcon';
import { useFirstFiles } from '../../../../base/components/files/useFirstFiles';
import { fontSizes, useTheme } from '../../../../contants/styles';

interface File {
  url: string;
  fileName: string;
  mime: string;
}

/** What is about to be sent: pictures as such, documents by name. */
export function FilePreview({ files }: { files: File[] }) {
  const { titleColor } = useTheme();
  const isPicture = ({ mime }: File) => mime.includes('image');
  const [pictures, more] = useFirstFiles(files.filter(isPicture));
  return (
    <>
      <ScrollView horizontal contentContainerStyle={styles.pictures}>
        {pictures.map(({ url, fileName }) => (
          <Image key={url} source={url} contentFit="cover" accessibilityLabel={fileName || 'Ảnh'} style={styles.picture} />
        ))}
        {more}
      </ScrollView>
      {files.filter((file) => !isPicture(file)).map(({ url, fileName }) => (
        <View key={url} style={styles.document}>
          <FileTypeIcon fileName={fileName} size={28} color={titleColor} />
          <AppText text={fileTitle({ fileName })} numberOfLines={2} style={[styles.name, { color: titleColor }]} />
        </View>
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  pictures: { gap: 8, paddingHorizontal: 16, paddingTop: 4 },
  picture: { width: 100, height: 100, borderRadius: 10, backgroundColor: '#dddfe2' },
  document: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44, marginHorizontal: 16 },
  name: { flex: 1, fontSize: fontSizes.large },
});
