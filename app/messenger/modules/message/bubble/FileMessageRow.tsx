import { useState } from 'react';
import { useLongPressMenu } from '../../../../base/components/buttons/longPressMenu';
import { FileRow } from '../../../../base/components/files/FileRow';
import type { AttachedFile } from '../../../../base/components/files/files';
import { FileDownloadModal } from './FileDownloadModal';

interface Props {
  file: AttachedFile;
  /** Colour of the text. */
  color: string;
  colorThread: string;
}

/** A document of a message; a press offers to download it. */
export function FileMessageRow({ file, color, colorThread }: Props) {
  const [isAsking, setAsking] = useState(false);
  return (
    <>
      <FileRow file={file} color={color} onPress={() => setAsking(true)} {...useLongPressMenu()} />
      {isAsking && <FileDownloadModal file={file} colorThread={colorThread} onClose={() => setAsking(false)} />}
    </>
  );
}
