import FontAwesome from '@expo/vector-icons/FontAwesome';
import type { ComponentProps } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

type IconName = ComponentProps<typeof FontAwesome>['name'];

const endings: [IconName, string[]][] = [
  ['file-pdf-o', ['pdf']],
  ['file-excel-o', ['xls', 'xlsx', 'xlsm']],
  ['file-text-o', ['txt', 'less', 'js']],
  ['file-powerpoint-o', ['ppt']],
  ['file-archive-o', ['zip']],
  ['file-word-o', ['doc', 'docx']],
  ['file-image-o', ['jpg']],
  ['file-video-o', ['mp4']],
];

interface Props {
  fileName?: string | undefined;
  size?: number;
  color?: string;
  style?: StyleProp<TextStyle>;
}

/** An icon that tells a file's kind by the ending of its name. */
export function FileTypeIcon({ fileName = 'file.zip', ...look }: Props) {
  const ending = fileName.split('.').at(-1)!;
  const [name] = endings.find(([, known]) => known.includes(ending)) ?? (['file-o'] as const);
  return <FontAwesome name={name} aria-hidden {...look} />;
}
