import { foldVietnamese } from '../../../../app/base/foldVietnamese';
import type { PageUser, PageUsers } from '../../../../app/richText/editorPage';

const SHOWN = 10;

const accountOf = ({ account = '' }: PageUser) => account.toLowerCase();

/** The first people, by account, whose name or account holds what was typed. */
export function mentionUserFilter(users: PageUsers, search: string): PageUser[] {
  const folded = foldVietnamese(search);
  if (!folded) return [];
  return users
    .flatMap((entry) => entry?.[1]?.data ?? [])
    .filter(({ fullName, account }) => [fullName, account].some((name) => foldVietnamese(name ?? '').includes(folded)))
    .sort((one, other) => (accountOf(one) < accountOf(other) ? -1 : 1))
    .slice(0, SHOWN);
}
