import { AudienceType } from '../../audienceTypes';
import type { AudienceIconName } from './AudienceGlyph';

interface Audience {
  id: string;
  title: string;
  detail?: string;
  icon: AudienceIconName;
  /** Needs a list of people. */
  isOfPeople?: boolean;
}

/** What people choose from, in this order. */
export const audiences: [Audience, ...Audience[]] = [
  { id: AudienceType.AUDIENCE_PUBLIC, title: 'Mọi người', detail: 'Mọi người trong hoặc ngoài Tolm', icon: 'globe-outline' },
  { id: AudienceType.AUDIENCE_FRIEND, title: 'Bạn bè', detail: 'Bạn bè của bạn trên Tolm', icon: 'people' },
  { id: AudienceType.AUDIENCE_ONLYME, title: 'Chỉ mình tôi', detail: 'Chỉ mình tôi', icon: 'lock-closed' },
  {
    id: AudienceType.AUDIENCE_SPECIFIC_FRIEND,
    title: 'Bạn bè cụ thể',
    detail: 'Chỉ hiển thị với một số bạn bè',
    icon: 'person',
    isOfPeople: true,
  },
  {
    id: AudienceType.AUDIENCE_EXCEPT_FRIEND,
    title: 'Bạn bè ngoại trừ',
    detail: 'Không hiển thị với một số bạn bè',
    icon: 'people-minus',
    isOfPeople: true,
  },
  { id: AudienceType.AUDIENCE_CUSTOM, title: 'Tùy chỉnh', icon: 'settings-sharp', isOfPeople: true },
];

/** Whoever can't tell an audience takes it for everyone. */
export const audienceOf = (id: unknown) => audiences.find((audience) => audience.id === id) ?? audiences[0];
