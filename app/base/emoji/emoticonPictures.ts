// Written by scripts/emoticons/draw.mjs, which draws the pictures.
import type { ImageRequireSource } from 'react-native';
import e1 from './emoticons/1.webp';
import e2 from './emoticons/2.webp';
import e3 from './emoticons/3.webp';
import e4 from './emoticons/4.webp';
import e5 from './emoticons/5.webp';
import e6 from './emoticons/6.webp';
import e7 from './emoticons/7.webp';
import e8 from './emoticons/8.webp';
import e9 from './emoticons/9.webp';
import e10 from './emoticons/10.webp';
import e11 from './emoticons/11.webp';
import e12 from './emoticons/12.webp';
import e13 from './emoticons/13.webp';
import e14 from './emoticons/14.webp';
import e15 from './emoticons/15.webp';
import e16 from './emoticons/16.webp';
import e17 from './emoticons/17.webp';
import e18 from './emoticons/18.webp';
import e19 from './emoticons/19.webp';
import e20 from './emoticons/20.webp';
import e21 from './emoticons/21.webp';
import e22 from './emoticons/22.webp';
import e23 from './emoticons/23.webp';
import e24 from './emoticons/24.webp';
import e25 from './emoticons/25.webp';
import e26 from './emoticons/26.webp';
import e27 from './emoticons/27.webp';
import e28 from './emoticons/28.webp';
import e29 from './emoticons/29.webp';
import e30 from './emoticons/30.webp';
import e31 from './emoticons/31.webp';
import e32 from './emoticons/32.webp';
import e33 from './emoticons/33.webp';
import e34 from './emoticons/34.webp';
import e35 from './emoticons/35.webp';
import e36 from './emoticons/36.webp';
import e37 from './emoticons/37.webp';
import e38 from './emoticons/38.webp';
import e39 from './emoticons/39.webp';
import e40 from './emoticons/40.webp';
import e41 from './emoticons/41.webp';
import e42 from './emoticons/42.webp';
import e43 from './emoticons/43.webp';
import e44 from './emoticons/44.webp';
import e45 from './emoticons/45.webp';
import e46 from './emoticons/46.webp';
import e47 from './emoticons/47.webp';
import e48 from './emoticons/48.webp';
import e49 from './emoticons/49.webp';
import e50 from './emoticons/50.webp';
import e51 from './emoticons/51.webp';
import e52 from './emoticons/52.webp';
import e53 from './emoticons/53.webp';
import e54 from './emoticons/54.webp';
import e55 from './emoticons/55.webp';
import e56 from './emoticons/56.webp';
import e57 from './emoticons/57.webp';
import e58 from './emoticons/58.webp';
import e59 from './emoticons/59.webp';
import e60 from './emoticons/60.webp';
import e61 from './emoticons/61.webp';
import e62 from './emoticons/62.webp';
import e63 from './emoticons/63.webp';
import e64 from './emoticons/64.webp';
import e65 from './emoticons/65.webp';
import e66 from './emoticons/66.webp';
import e67 from './emoticons/67.webp';
import e68 from './emoticons/68.webp';
import e69 from './emoticons/69.webp';
import e70 from './emoticons/70.webp';
import e71 from './emoticons/71.webp';
import e72 from './emoticons/72.webp';
import e73 from './emoticons/73.webp';
import e74 from './emoticons/74.webp';
import e75 from './emoticons/75.webp';
import e76 from './emoticons/76.webp';
import e77 from './emoticons/77.webp';
import e78 from './emoticons/78.webp';
import e79 from './emoticons/79.webp';
import e80 from './emoticons/80.webp';
import e81 from './emoticons/81.webp';
import e82 from './emoticons/82.webp';
import e83 from './emoticons/83.webp';
import e84 from './emoticons/84.webp';
import e85 from './emoticons/85.webp';
import e86 from './emoticons/86.webp';
import e87 from './emoticons/87.webp';
import e88 from './emoticons/88.webp';

interface EmoticonPicture {
  name: string;
  width: number;
  height: number;
  picture: ImageRequireSource;
}

/** The office emoticons by their numbers. They move. */
export const emoticonPictures: Readonly<Record<number, EmoticonPicture>> = {
  1: { name: 'mỉm cười', width: 20, height: 20, picture: e1 },
  2: { name: 'buồn', width: 20, height: 20, picture: e2 },
  3: { name: 'nháy mắt', width: 20, height: 20, picture: e3 },
  4: { name: 'cười tươi', width: 22, height: 20, picture: e4 },
  5: { name: 'chớp mắt', width: 18, height: 18, picture: e5 },
  6: { name: 'ôm một cái', width: 41, height: 25, picture: e6 },
  7: { name: 'bối rối', width: 25, height: 25, picture: e7 },
  8: { name: 'say đắm', width: 20, height: 20, picture: e8 },
  9: { name: 'thẹn thùng', width: 20, height: 20, picture: e9 },
  10: { name: 'lè lưỡi', width: 19, height: 19, picture: e10 },
  11: { name: 'hôn', width: 19, height: 19, picture: e11 },
  12: { name: 'tan nát cõi lòng', width: 36, height: 20, picture: e12 },
  13: { name: 'ngạc nhiên', width: 20, height: 20, picture: e13 },
  14: { name: 'giận dữ', width: 35, height: 18, picture: e14 },
  15: { name: 'tự đắc', width: 20, height: 20, picture: e15 },
  16: { name: 'ngầu', width: 20, height: 20, picture: e16 },
  17: { name: 'lo lắng', width: 20, height: 20, picture: e17 },
  18: { name: 'phù, may quá', width: 28, height: 23, picture: e18 },
  19: { name: 'quỷ nhỏ', width: 19, height: 19, picture: e19 },
  20: { name: 'khóc nức nở', width: 40, height: 18, picture: e20 },
  21: { name: 'cười to', width: 20, height: 20, picture: e21 },
  22: { name: 'cạn lời', width: 18, height: 18, picture: e22 },
  23: { name: 'nhướng mày', width: 20, height: 20, picture: e23 },
  24: { name: 'cười lăn lộn', width: 32, height: 20, picture: e24 },
  25: { name: 'thiên thần', width: 24, height: 24, picture: e25 },
  26: { name: 'mọt sách', width: 29, height: 20, picture: e26 },
  27: { name: 'thôi, đủ rồi', width: 26, height: 18, picture: e27 },
  28: { name: 'buồn ngủ', width: 38, height: 23, picture: e28 },
  29: { name: 'trái tim tan vỡ', width: 26, height: 22, picture: e29 },
  30: { name: 'thua rồi', width: 34, height: 26, picture: e30 },
  31: { name: 'đảo mắt', width: 20, height: 20, picture: e31 },
  32: { name: 'suỵt, bí mật', width: 20, height: 20, picture: e32 },
  33: { name: 'không thèm nói', width: 24, height: 24, picture: e33 },
  34: { name: 'chú hề', width: 35, height: 18, picture: e34 },
  35: { name: 'ngố', width: 20, height: 20, picture: e35 },
  36: { name: 'tiệc tùng', width: 35, height: 35, picture: e36 },
  37: { name: 'ngáp', width: 18, height: 18, picture: e37 },
  38: { name: 'thèm chảy nước miếng', width: 18, height: 25, picture: e38 },
  39: { name: 'suy nghĩ', width: 25, height: 23, picture: e39 },
  40: { name: 'ôi, quên mất', width: 23, height: 20, picture: e40 },
  41: { name: 'vỗ tay', width: 20, height: 20, picture: e41 },
  42: { name: 'cắn móng tay', width: 23, height: 28, picture: e42 },
  43: { name: 'hoa mắt', width: 20, height: 20, picture: e43 },
  44: { name: 'nói dối', width: 32, height: 24, picture: e44 },
  45: { name: 'đang chờ', width: 29, height: 22, picture: e45 },
  46: { name: 'thở dài', width: 20, height: 20, picture: e46 },
  47: { name: 'lêu lêu', width: 28, height: 28, picture: e47 },
  48: { name: 'cao bồi', width: 27, height: 26, picture: e48 },
  49: { name: 'heo con', width: 26, height: 20, picture: e49 },
  50: { name: 'bò sữa', width: 46, height: 48, picture: e50 },
  51: { name: 'khỉ con', width: 38, height: 28, picture: e51 },
  52: { name: 'gà mái', width: 27, height: 23, picture: e52 },
  53: { name: 'hoa hồng', width: 30, height: 26, picture: e53 },
  54: { name: 'may mắn', width: 20, height: 20, picture: e54 },
  55: { name: 'lá cờ Việt Nam', width: 42, height: 25, picture: e55 },
  56: { name: 'bí ngô', width: 18, height: 18, picture: e56 },
  57: { name: 'cà phê', width: 32, height: 20, picture: e57 },
  58: { name: 'có ý tưởng', width: 22, height: 26, picture: e58 },
  59: { name: 'đầu lâu', width: 28, height: 28, picture: e59 },
  60: { name: 'bọ rùa', width: 29, height: 25, picture: e60 },
  61: { name: 'người ngoài hành tinh', width: 68, height: 25, picture: e61 },
  62: { name: 'bực mình', width: 20, height: 20, picture: e62 },
  63: { name: 'cầu xin', width: 18, height: 30, picture: e63 },
  64: { name: 'mê tiền', width: 18, height: 18, picture: e64 },
  65: { name: 'huýt sáo', width: 27, height: 20, picture: e65 },
  66: { name: 'tả tơi', width: 18, height: 18, picture: e66 },
  67: { name: 'xin hòa', width: 26, height: 23, picture: e67 },
  68: { name: 'không được đâu', width: 25, height: 25, picture: e68 },
  69: { name: 'nhảy múa', width: 33, height: 23, picture: e69 },
  70: { name: 'nhào vô', width: 32, height: 20, picture: e70 },
  71: { name: 'cười khúc khích', width: 24, height: 25, picture: e71 },
  72: { name: 'cô bé', width: 21, height: 21, picture: e72 },
  73: { name: 'cậu bé', width: 32, height: 36, picture: e73 },
  74: { name: 'anh bạn', width: 22, height: 18, picture: e74 },
  75: { name: 'phát cáu', width: 35, height: 29, picture: e75 },
  76: { name: 'nói luôn miệng', width: 26, height: 24, picture: e76 },
  77: { name: 'bái phục', width: 36, height: 18, picture: e77 },
  78: { name: 'thôi đi mà', width: 20, height: 20, picture: e78 },
  79: { name: 'ngôi sao', width: 31, height: 31, picture: e79 },
  80: { name: 'hoan hô', width: 60, height: 18, picture: e80 },
  81: { name: 'đập tay', width: 35, height: 21, picture: e81 },
  82: { name: 'sâu nhỏ', width: 35, height: 21, picture: e82 },
  83: { name: 'thì thầm', width: 32, height: 18, picture: e83 },
  84: { name: 'buồn bã đạp xe', width: 62, height: 31, picture: e84 },
  85: { name: 'đối đầu', width: 60, height: 24, picture: e85 },
  86: { name: 'cổ vũ', width: 38, height: 20, picture: e86 },
  87: { name: 'thôi chết', width: 29, height: 20, picture: e87 },
  88: { name: 'chỉ tay cười', width: 36, height: 20, picture: e88 },
};
