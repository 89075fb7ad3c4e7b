import { useTheme } from '../../../contants/styles';
import { BoldText } from '../texts/BoldText';

interface Props {
  fullDeptName: string;
  /** Follows directly, where more departments are to come. */
  comma?: string;
}

export function DeptNameLabel({ fullDeptName, comma = '' }: Props) {
  const { titleColor } = useTheme();
  return <BoldText text={fullDeptName + comma} style={{ color: titleColor }} />;
}
