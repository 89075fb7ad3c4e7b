import { DAY, clockLabel, dayStart } from '../../timeLabels';
import { useNow } from '../useNow';
import { AppText } from './AppText';
import { useLocale } from './locale';
import { RelativeTime, type TimeLabelProps } from './RelativeTime';

/** The time of day while it is recent, then how long ago it was. The label keeps itself up to date. */
export const CompactTime = (props: TimeLabelProps) => <Label key={props.value} {...props} />;

function Label({ value, ...rest }: TimeLabelProps) {
  const { locale } = useLocale();
  const now = useNow((time) => [dayStart(value, 1), value + DAY].find((change) => change > time));
  const time = clockLabel(value, locale, now);
  return time ? <AppText {...rest} text={time} /> : <RelativeTime value={value} {...rest} />;
}
