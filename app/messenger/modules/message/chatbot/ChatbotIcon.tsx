import Svg, { Ellipse, Line, Path } from 'react-native-svg';

/** The question assistant's face: a speech bubble that smiles. */
export const ChatbotIcon = ({ size, color }: { size: number; color: string }) => (
  <Svg width={size} height={size} viewBox="0 0 48 48" fill="none" stroke={color} strokeWidth={3} strokeLinecap="round" strokeLinejoin="round">
    <Line x1={24} y1={4} x2={24} y2={9} />
    <Path d="M17 10h14c6.5 0 10 4.5 10 11.5S37.5 33 31 33h-4l-8 8v-8h-2c-6.5 0-10-4.5-10-11.5S10.5 10 17 10z" />
    <Ellipse cx={18.5} cy={19} rx={1.5} ry={2} fill={color} />
    <Ellipse cx={29.5} cy={19} rx={1.5} ry={2} fill={color} />
    <Path d="M18 25.5c3.5 3 8.5 3 12 0" />
  </Svg>
);
