import Ionicons from '@expo/vector-icons/Ionicons';
import { Image, type ImageStyle } from 'expo-image';
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View, type StyleProp } from 'react-native';

interface Props {
  url: string;
  /** Address of what is shown until the picture has loaded. */
  meanwhile?: string | undefined;
  styles?: StyleProp<ImageStyle>;
}

const SHOWABLE = /^(https?|file|content|ph|blob):/i;
// A row that scrolls back into view has its picture at once.
const loadedBefore = new Set<string>();

/** The address under which a picture has already been seen, in its own size or a reduced one. */
export const seenAs = (url: string) => [...loadedBefore].find((address) => address === url || address.startsWith(`${url}&width=`));

/** A picture by its address, under a grey cover until it is there. */
export function UriImage({ url, meanwhile, styles: given }: Props) {
  const [loaded, setLoaded] = useState<string>();
  const [failed, setFailed] = useState<string>();
  const isShowable = SHOWABLE.test(url);
  const isCovered = !(meanwhile || loaded === url || loadedBefore.has(url));
  return (
    <View style={[styles.frame, given]}>
      {isShowable && (
        <Image
          source={url}
          {...(meanwhile && { placeholder: { uri: meanwhile }, placeholderContentFit: 'cover' })}
          accessibilityLabel=""
          style={styles.picture}
          onLoad={() => {
            loadedBefore.add(url);
            setLoaded(url);
          }}
          onError={() => setFailed(url)}
        />
      )}
      {isCovered && (
        <View aria-hidden style={styles.cover}>
          {failed === url || !isShowable ? <Ionicons name="image-outline" size={24} color="#fff" /> : <ActivityIndicator size="small" color="#fff" />}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
  cover: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', backgroundColor: '#707a8a3d' },
});
