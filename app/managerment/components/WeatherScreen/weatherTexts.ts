import type Ionicons from '@expo/vector-icons/Ionicons';
import type { ComponentProps } from 'react';
import { memberOf } from '../../../base/memberOf';

const DESCRIPTIONS: Record<string, string> = {
  'clear sky': 'Trời quang',
  'few clouds': 'Ít mây',
  'broken clouds': 'Có mây',
  'overcast clouds': 'U ám',
  'scattered clouds': 'Mây rải rác',
  'light rain': 'Mưa nhỏ',
  'moderate rain': 'Mưa vừa',
  'mist': 'Sương mù',
  'light intensity drizzle': 'Mưa phùn',
};

/** What the service says in English, as far as it is known here. */
export const weatherDescriptionText = (description: string) => memberOf(DESCRIPTIONS, description) ?? description;

type IconName = ComponentProps<typeof Ionicons>['name'];

/** By the number in the service's code; the letter behind it tells day from night. */
const ICONS: Record<string, IconName> = {
  '01d': 'sunny', '01n': 'moon', '02d': 'partly-sunny', '02n': 'cloudy-night', '03': 'cloud', '04': 'cloudy', '09': 'rainy', '10': 'rainy',
  '11': 'thunderstorm', '13': 'snow', '50': 'reorder-three',
};

export const weatherIcon = (code: string): IconName => memberOf(ICONS, code) ?? memberOf(ICONS, code.slice(0, 2)) ?? 'help';
