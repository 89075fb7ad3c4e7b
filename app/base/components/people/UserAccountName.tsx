import type { Id } from '../../types';
import { LoadingTextPlaceholder } from '../loading/LoadingTextPlaceholder';
import { AppText, type AppTextProps } from '../texts/AppText';
import { useUser } from './useUser';

export function UserAccountName({ userId, ...rest }: AppTextProps & { userId: Id }) {
  const data = useUser(userId)?.get('data');
  return data ? <AppText text={data.get('account')} {...rest} /> : <LoadingTextPlaceholder width={80} />;
}
