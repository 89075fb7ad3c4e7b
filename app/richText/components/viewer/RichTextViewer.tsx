import { View } from 'react-native';
import { ShowMore } from '../../../base/components/lists/ShowMore';
import { plainTextOf, type RichTextDocument } from '../../document';
import { RichTextBody, type RichTextBodyProps } from './RichTextBody';

interface Props extends Omit<RichTextBodyProps, 'document'> {
  content: RichTextDocument;
  /** The whole text, once it is known. */
  detail?: RichTextDocument | undefined;
  /** `content` is only the beginning. */
  hasDetail?: boolean;
  /** Lists show the beginning of long texts. */
  mode: 'compact' | 'full';
  /** Leads from the beginning to the whole text. */
  onMode?: () => void;
}

/** What a post or a comment says. */
export function RichTextViewer({ content, detail, hasDetail = false, mode, onMode, ...rest }: Props) {
  const isWhole = mode === 'full' && hasDetail && detail !== undefined && plainTextOf(detail) !== '';
  return (
    <View>
      <RichTextBody {...rest} isPreview={mode === 'compact'} document={isWhole ? detail : content} />
      {mode === 'compact' && hasDetail && <ShowMore onPress={onMode} />}
    </View>
  );
}
