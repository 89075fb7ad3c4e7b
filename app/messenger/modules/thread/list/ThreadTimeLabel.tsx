import { AppText, RelativeTime, type AppTextProps } from '../../../../base/components';
import { useIsPast } from './useIsPast';

const DAY = 86_400_000;

const endOfDay = (time: number) => {
  const date = new Date(time);
  return new Date(date.getFullYear(), date.getMonth(), date.getDate() + 1).getTime();
};
const clock = (time: number) => new Date(time).toTimeString().slice(0, 'HH:mm'.length);

/** When a thread's last message came: the time of day while it is of today. */
export function ThreadTimeLabel({ value, ...rest }: AppTextProps & { value: number }) {
  const isOfEarlierDay = useIsPast(endOfDay(value));
  const isOld = useIsPast(value + DAY);
  if (isOld) return <RelativeTime value={value} {...rest} />;
  return <AppText {...rest} text={isOfEarlierDay ? 'Hôm qua' : clock(value)} />;
}
