import { relativeTimeChange, relativeTimeLabel } from '../../timeLabels';
import { useNow } from '../useNow';
import { AppText, type AppTextProps } from './AppText';
import { useLocale } from './locale';

export interface TimeLabelProps extends Omit<AppTextProps, 'text' | 'children'> {
  /** Milliseconds since the epoch; 0 shows nothing. */
  value: number;
}

/** How long ago something was. The label keeps itself up to date. */
export const RelativeTime = (props: TimeLabelProps) => <Label key={props.value} {...props} />;

function Label({ value, ...rest }: TimeLabelProps) {
  const { locale } = useLocale();
  const now = useNow((time) => relativeTimeChange(value, time));
  const text = relativeTimeLabel(value, now, locale);
  return text ? <AppText {...rest} text={text} /> : null;
}
