import { clockLabel } from '../timeLabels';
import { AppText } from './AppText';
import { useLocale } from './locale';
import { RelativeTime, type TimeLabelProps } from './RelativeTime';

/** The time of day while it is recent, then how long ago it was. */
export function CompactTime({ value, ...rest }: TimeLabelProps) {
  const { locale } = useLocale();
  const time = clockLabel(value, locale);
  return time ? <AppText {...rest} text={time} /> : <RelativeTime value={value} {...rest} />;
}
