import { COMPANY_CONFIG_KEYS, companyConfigSelectors, getAvatarUrl } from '../../../organisation/selectors';
import type { User } from '../../../organisation/types';
import { webAddress } from '../../links';
import type { RootState } from '../../types';

/** The picture that the company gives to users without one. */
export const getDefaultAvatar = (state: RootState) =>
  companyConfigSelectors.getConfig(state, COMPANY_CONFIG_KEYS.avatar) as string | undefined;

export function avatarAddress(user: User, avatarDefault: string | undefined): string | undefined {
  const data = user.get('data');
  return webAddress(data.get('avatar')) ?? getAvatarUrl(data.get('account'), avatarDefault);
}
