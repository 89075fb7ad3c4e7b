import Svg, { Path, type SvgProps } from 'react-native-svg';
import { tolm_default_icon } from '../../contants/styles';

/** Marks the user's own thread, through which they pass things from one device to another. */
export const DataTransferIcon = (props: SvgProps) => (
  <Svg
    width={48}
    height={48}
    viewBox="0 0 48 48"
    fill="none"
    stroke={tolm_default_icon}
    strokeWidth={3.5}
    strokeLinecap="round"
    strokeLinejoin="round"
    {...props}
  >
    <Path d="M9 17h30M31 9l8 8-8 8" />
    <Path d="M39 31H9M17 23l-8 8 8 8" />
  </Svg>
);
