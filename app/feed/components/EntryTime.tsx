import { useSelector } from 'react-redux';
import { AppText, RelativeTime } from '../../base/components';
import type { TimeLabelProps } from '../../base/components/texts/RelativeTime';
import type { Id, RootState } from '../../base/types';
import { entrySelector } from '../selectors';

interface Props extends TimeLabelProps {
  /** Absent where nobody could have written it here. */
  entryId?: Id | undefined;
  Time?: typeof RelativeTime | undefined;
}

/** When an entry was written, or that it is on its way to the server: in one place, so that nothing moves once it is there. */
export function EntryTime({ entryId, Time = RelativeTime, value, ...label }: Props) {
  const isSending = useSelector((state: RootState) => entrySelector.getFetchStatus(state, entryId ?? '') === 'posting');
  return isSending ? <AppText {...label} text="Đang gửi…" /> : <Time {...label} value={value} />;
}
