import type { ImageRequireSource } from 'react-native';
import { emoticonPictures } from './emoticonPictures';

interface OfficeEmoticon {
  /** What people type for it; only that very text. */
  unicode: string;
  /** For those who can't see it. */
  name: string;
  image: ImageRequireSource;
  /** Its size on a keyboard. */
  width: number;
  height: number;
}

/** In the order of their numbers: what is typed, and the size on a keyboard where it isn't 25 by 25. */
const table = String.raw`
(-:
:-(
;-)
:-D
;;-)
>:D< 45 35
:-\ 35 35
:-x
:">
:-p
:-*
:=(( 45 45
:-O
x-( 45 45
:->
B-)
:-S
#:-S 40 40
>:)
:-(( 45 45
:-))
:-|
/:-)
=)) 40 40
O:) 28 28
:-B 40 40
=; 35 35
I-| 45 45
=(( 37 37
L-) 45 45
8-|
:-$
[-( 35 35
<@:) 45 45
8-}
<:P 40 40
(:|
=P~ 35 35
:-? 35 35
#-o 30 30
=D>
:-SS 37 37
@-)
:^O 40 40
:-w 40 40
:-<
>:P 29 29
<):) 29 29
:o) 30 30
3:-O 45 45
:(|) 40 40
~:> 32 32
@};- 40 40
%%-
**== 45 45
(~~)
~O) 45 45
*-:) 35 35
8-X 35 35
=:-) 35 35
>-) 45 45
:-||
[-O< 35 35
$-)
:-" 35 35
b-(
:)>- 35 35
[-X 32 32
\:D/ 45 45
>:/ 45 45
;)) 35 35
o-+
o=> 45 45
o->
:-L 45 45
:-@ 32 32
^:)^ 45 45
:-j
(*) 40 40
\o/ 45 45
o^^o 40 40
o^^ 40 40
o>:o 40 40
:(o-o 45 45
>:)(:< 45 45
*\o/* 40 40
/o\ 35 35
`;

const rows = table.trim().split('\n').map((line, index): [string, OfficeEmoticon] => {
  const [unicode = '', width = 25, height = 25] = line.split(' ');
  const { name, picture } = emoticonPictures[index + 1]!;
  return [`vemblor-${index + 1}`, { unicode, name, image: picture, width: Number(width), height: Number(height) }];
});

/** By key, which is what texts are stored with. */
export const officeEmoticonSet: ReadonlyMap<string, OfficeEmoticon> = new Map(rows);

/** The key of each typed text. */
export const emojiUnicode: ReadonlyMap<string, string> = new Map(rows.map(([key, { unicode }]) => [unicode, key]));
