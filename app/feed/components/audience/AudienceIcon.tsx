import { useSelector } from 'react-redux';
import type { Id, RootState } from '../../../base/types';
import { useTheme } from '../../../contants/styles';
import { entrySelector } from '../../selectors';
import { AudienceGlyph } from './AudienceGlyph';
import { audienceOf } from './audiences';

/** Tells who may see an entry. */
export function AudienceIcon({ entryId }: { entryId: Id }) {
  const { colorAudience } = useTheme();
  const { icon, title } = audienceOf(useSelector((state: RootState) => entrySelector.getSettings(state, entryId).get('id')));
  return <AudienceGlyph name={icon} size={12} color={colorAudience} label={title} />;
}
