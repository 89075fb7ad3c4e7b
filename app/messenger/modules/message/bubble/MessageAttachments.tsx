import { StyleSheet, View } from 'react-native';
import { isVideo, isVoice, readFiles } from '../../../../base/components/files/files';
import { useFirstFiles } from '../../../../base/components/files/useFirstFiles';
import { VideoInView } from '../../../../base/components/files/VideoInView';
import { VoicePlayer } from '../../../../base/components/voice/VoicePlayer';
import type { MessageData } from '../../../types';
import { bubbleStyles, type BubbleShape } from './bubbleStyles';
import { FileMessageRow } from './FileMessageRow';

interface Props {
  data: MessageData;
  isMe: boolean;
  isQuoted?: boolean;
  colorThread: string;
  shape: BubbleShape;
  /** Colour of the text. */
  color: string;
}

/** The files of a message: videos and voices play where they stand, others can be downloaded. */
export function MessageAttachments({ data, isMe, isQuoted = false, colorThread, shape, color }: Props) {
  const [files, more] = useFirstFiles(readFiles(data), color);
  return (
    <View style={styles.column}>
      {files.map((file) => {
        if (isVideo(file)) return <VideoInView key={file.id} url={file.url} style={bubbleStyles.video} />;
        if (!isVoice(file)) return <FileMessageRow key={file.id} {...{ file, color, colorThread }} />;
        // The same recording may stand in a quote as well; only one of the two plays.
        const playerId = isQuoted ? `quoted.${file.id}` : file.id;
        return <VoicePlayer key={file.id} url={file.url} idAudioPlayer={playerId} color={isMe ? colorThread : '#000'} shape={shape} />;
      })}
      {more}
    </View>
  );
}

const styles = StyleSheet.create({ column: { alignItems: 'flex-start' } });
