import type { Id } from '../../types';
import { LoadingTextPlaceholder } from '../loading/LoadingTextPlaceholder';
import { AppText, MediumText, type AppTextProps } from '../texts/AppText';
import { useUser } from './useUser';

interface Props extends AppTextProps {
  userId: Id;
  typeFont?: 'regular';
}

export function UserFullName({ userId, typeFont, ...rest }: Props) {
  const data = useUser(userId)?.get('data');
  if (!data) return <LoadingTextPlaceholder width={130} />;
  const Label = typeFont === 'regular' ? AppText : MediumText;
  return <Label text={data.get('fullName') || data.get('email')} {...rest} />;
}
