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
const ICONS: Record<string, [icon: IconName, name: string]> = {
  '01d': ['sunny', 'Trời quang'], '01n': ['moon', 'Trời quang'], '02d': ['partly-sunny', 'Ít mây'], '02n': ['cloudy-night', 'Ít mây'],
  '03': ['cloud', 'Mây rải rác'], '04': ['cloudy', 'Có mây'], '09': ['rainy', 'Mưa'], '10': ['rainy', 'Mưa'], '11': ['thunderstorm', 'Dông'],
  '13': ['snow', 'Tuyết'], '50': ['reorder-three', 'Sương mù'],
};

/** The icon, and what it shows. */
export const weatherIcon = (code: string) => memberOf(ICONS, code) ?? memberOf(ICONS, code.slice(0, 2)) ?? (['help', 'Không rõ'] as const);
