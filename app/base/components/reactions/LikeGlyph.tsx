import Svg, { Path, Rect } from 'react-native-svg';

interface Props {
  color?: string;
  width: number;
  height: number;
}

export const LikeGlyph = ({ color = '#3f50b5', width, height }: Props) => (
  <Svg width={width} height={height} viewBox="0 0 256 256" fill={color}>
    <Rect x={2} y={100} width={66} height={152} rx={11.8} />
    <Path d="M84 112C104 100 118 72 122 38C124 18 134 6 148 6C168 6 178 22 176 44C175 62 170 80 164 94H222C240 94 252 106 250 122C249 134 242 142 232 145C242 150 246 160 244 171C242 181 235 187 226 189C232 195 234 204 231 213C228 221 221 226 212 227C213 241 205 250 190 250H130C112 250 100 240 84 232Z" />
  </Svg>
);
