import type { ReactNode } from 'react';
import Svg, { Circle, Ellipse, G, Path, Rect } from 'react-native-svg';
import { memberOf } from '../../memberOf';
import { AppText } from '../texts/AppText';

const INK = '#212731';
const HEART = 'M32 50C18 40 12 32 12 24C12 17 17 13 22.5 13C27 13 30 15.5 32 19C34 15.5 37 13 41.5 13C47 13 52 17 52 24C52 32 46 40 32 50Z';

const Face = ({ color = '#FFE254', children }: { color?: string; children: ReactNode }) => (
  <>
    <Circle cx={16} cy={16} r={16} fill={color} />
    {children}
  </>
);

/** By code: the side of the view box, and what is in it. */
const drawings: Record<number, [number, ReactNode] | undefined> = {
  1: [100, (
    <>
      <Circle cx={50} cy={50} r={50} fill="#3578e5" />
      <Rect x={21} y={43} width={15} height={33} rx={3} fill="#fff" />
      <Circle cx={28.5} cy={69} r={2.5} fill="#3578e5" />
      <Path
        fill="#fff"
        d="M40 46C46 42 51 34 52 25C52.5 20.5 55 18 58.5 18C64 18 66.5 22.5 66 28C65.6 32.5 64.5 37 63 41H75C79.5 41 82 44 81.5 48C81.2 51 79.5 53 77 54C79.5 55.5 80.5 58 80 60.5C79.5 63 77.5 64.8 75.5 65.3C77 67 77.3 69 76.5 71C75.7 73 74 74 72 74.3C72 77.5 70 79.5 66.5 79.5H52C47 79.5 44 77 40 75Z"
      />
      <Path fill="#DCDCDC" d="M75 41C79.5 41 82 44 81.5 48C81.2 51 79.5 53 77 54C79.5 55.5 80.5 58 80 60.5C79.5 63 77.5 64.8 75.5 65.3C77 67 77.3 69 76.5 71C75.7 73 74 74 72 74.3C73.5 72 73.8 68 72.5 65.5C76 63 76.5 57 73.5 54C78 51 78.5 44 75 41Z" />
    </>
  )],
  2: [64, (
    <>
      <Circle cx={32} cy={32} r={32} fill="#f25268" />
      <Path d={HEART} transform="translate(0 2)" fill="#231F20" opacity={0.2} />
      <Path d={HEART} fill="#fff" />
    </>
  )],
  3: [32, (
    <Face>
      <Ellipse cx={10.5} cy={13} rx={2} ry={3} fill={INK} />
      <Ellipse cx={21.5} cy={13} rx={2} ry={3} fill={INK} />
      <G fill="none" stroke={INK} strokeWidth={1.3} strokeLinecap="round">
        <Path d="M7.5 8C8.5 6.3 11 5.8 12.8 7" />
        <Path d="M24.5 8C23.5 6.3 21 5.8 19.2 7" />
      </G>
      <Ellipse cx={16} cy={23} rx={4} ry={5.3} fill={INK} />
    </Face>
  )],
  4: [32, (
    <Face>
      <G fill="none" stroke={INK} strokeWidth={1.7} strokeLinecap="round" strokeLinejoin="round">
        <Path d="M7.5 8.5L12.5 11.5L7.5 14.5" />
        <Path d="M24.5 8.5L19.5 11.5L24.5 14.5" />
      </G>
      <Path d="M6.5 17.5H25.5C25.5 23.5 21.5 27.5 16 27.5C10.5 27.5 6.5 23.5 6.5 17.5Z" fill={INK} />
      <Path d="M9.3 24C11 21.8 13.3 21 16 21C18.7 21 21 21.8 22.7 24C21 26.3 18.7 27.5 16 27.5C13.3 27.5 11 26.3 9.3 24Z" fill="#F52C5B" />
    </Face>
  )],
  5: [32, (
    <Face>
      <Circle cx={10.5} cy={15} r={2} fill={INK} />
      <Circle cx={21.5} cy={15} r={2} fill={INK} />
      <G fill="none" stroke={INK} strokeWidth={1.28} strokeLinecap="round">
        <Path d="M7 11.5L12 9.5" />
        <Path d="M25 11.5L20 9.5" />
        <Path d="M11.5 24.5C12.5 21.8 19.5 21.8 20.5 24.5" />
      </G>
      <Path d="M23 18.5C24.5 20.8 25.5 22.2 25.5 23.7C25.5 25.2 24.4 26.3 23 26.3C21.6 26.3 20.5 25.2 20.5 23.7C20.5 22.2 21.5 20.8 23 18.5Z" fill="#2667C6" />
    </Face>
  )],
  6: [32, (
    <Face color="#ff471a">
      <Circle cx={10.5} cy={18} r={1.7} fill={INK} />
      <Circle cx={21.5} cy={18} r={1.7} fill={INK} />
      <G fill="none" stroke={INK} strokeWidth={1.6} strokeLinecap="round">
        <Path d="M6.5 13L13.5 15.8" />
        <Path d="M25.5 13L18.5 15.8" />
      </G>
      <Rect x={12} y={23} width={8} height={1} rx={0.5} fill={INK} />
    </Face>
  )],
};

const THANKFUL = 7;

/** The face of a reaction. Nothing stands for a code that nobody knows. */
export function ReactionDrawing({ code, size }: { code: number; size: number }) {
  const [side, figure] = memberOf(drawings, code) ?? [];
  if (figure) return <Svg width={size} height={size} viewBox={`0 0 ${side} ${side}`} aria-hidden>{figure}</Svg>;
  // Only other clients offer it.
  return code === THANKFUL ? <AppText text="🙏" aria-hidden style={{ width: size, fontSize: size * 0.8, lineHeight: size, textAlign: 'center' }} /> : null;
}
