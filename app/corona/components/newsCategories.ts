import { settings } from '../../settings';
import { appHomeId } from '../../settings/editions';

export interface NewsCategory {
  /** Whose entries they are. */
  id: string;
  name: string;
  /** The heading where all categories stand on one page. */
  nameExtends: string;
  /** Names the category in links. */
  link: 'baiviet' | 'video' | 'thoisu' | 'covid';
}

const { video, thoisu, covid } = settings.newsGroups;

/** In the order of their tabs. */
export const newsCategories: NewsCategory[] = [
  { id: appHomeId, name: 'Tin tổng hợp', nameExtends: 'Tin tổng hợp', link: 'baiviet' },
  { id: video, name: 'Tin video', nameExtends: 'Tin video', link: 'video' },
  { id: thoisu, name: 'Tin thời sự', nameExtends: 'Tin thời sự', link: 'thoisu' },
  { id: covid, name: 'Tin COVID-19', nameExtends: 'Tin COVID-19', link: 'covid' },
];
