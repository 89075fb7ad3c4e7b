import { useNavigation } from '@react-navigation/native';
import { useMemo, useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import { AppText, MediumText, UriImage } from '../../../base/components';
import { tolm_blue, tolm_green, useTheme } from '../../../contants/styles';
import { linkProps } from '../../../platform/links/linkProps';
import type { AppNavigation } from '../../../shell/navigation/types';
import { readArticle, type ArticleBlock } from '../../articleHtml';

/** Longer articles are cut at first. */
const LONG = 4000;

interface Props {
  html: string | undefined;
  width: number;
}

/** What an article says. */
export function NewsHtmlContent({ html, width }: Props) {
  const { titleColor } = useTheme();
  const blocks = useMemo(() => readArticle(html ?? ''), [html]);
  const [isWhole, setWhole] = useState(false);
  if (!html) return <View style={styles.loading}><ActivityIndicator accessibilityLabel="Đang tải" size="large" color={tolm_blue} /></View>;
  const isCut = html.length > LONG && !isWhole;
  return (
    <View style={styles.article}>
      <View style={isCut && styles.cut}>
        {blocks.map((block, index) => <Block key={index} block={block} width={width} color={titleColor} />)}
      </View>
      {isCut && (
        <Pressable accessibilityRole="button" onPress={() => setWhole(true)} style={({ pressed }) => [styles.more, { width: width / 2 }, pressed && styles.pressed]}>
          <MediumText text="XEM TIẾP" style={styles.label} />
        </Pressable>
      )}
    </View>
  );
}

function Block({ block, width, color }: { block: ArticleBlock; width: number; color: string }) {
  const navigation = useNavigation<AppNavigation>();
  if (block.kind === 'picture') {
    return (
      <Pressable accessibilityRole="button" accessibilityLabel="Xem ảnh" onPress={() => navigation.push('ShowImage', { urlImage: block.address })}>
        <UriImage url={block.address} styles={[styles.picture, { width, height: width * 0.65 }]} />
      </Pressable>
    );
  }
  return (
    <AppText style={[styles.text, { color }]} {...(block.isHeading && { accessibilityRole: 'header', 'aria-level': 2 })}>
      {block.pieces.map(({ text, isBold, isItalic, address }, index) => {
        const Piece = isBold || block.isHeading ? MediumText : AppText;
        return <Piece key={index} text={text} style={[{ color }, isItalic && styles.italic]} {...(address && { accessibilityRole: 'link', ...linkProps(address) })} />;
      })}
    </AppText>
  );
}

const styles = StyleSheet.create({
  loading: { height: 300, alignItems: 'center', justifyContent: 'center' },
  cut: { maxHeight: 2000, overflow: 'hidden' },
  more: { minHeight: 44, alignItems: 'center', justifyContent: 'center', alignSelf: 'center', marginTop: 12, borderRadius: 22, backgroundColor: tolm_green },
  pressed: { opacity: 0.6 },
  label: { fontSize: 13, color: '#fff' },
  // Pictures are as wide as the screen.
  article: { marginHorizontal: -15 },
  picture: { marginBottom: 7 },
  text: { marginBottom: 7, marginHorizontal: 15, fontSize: 15, lineHeight: 22 },
  italic: { fontStyle: 'italic' },
});
