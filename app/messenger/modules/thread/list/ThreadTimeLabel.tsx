import { AppText, RelativeTime, type AppTextProps } from '../../../../base/components';
import { useIsPast } from '../../../../base/components/useNow';
import { DAY, dayStart, isTime } from '../../../../base/timeLabels';

const clock = (time: number) => new Date(time).toTimeString().slice(0, 'HH:mm'.length);

/** When a thread's last message came: the time of day while it is of today. */
export function ThreadTimeLabel({ value, ...rest }: AppTextProps & { value: number }) {
  const isOfEarlierDay = useIsPast(dayStart(value, 1));
  const isOld = useIsPast(value + DAY);
  if (isOld || !isTime(value)) return <RelativeTime value={value} {...rest} />;
  return <AppText {...rest} text={isOfEarlierDay ? 'Hôm qua' : clock(value)} />;
}
