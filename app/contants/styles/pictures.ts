import type { ImageRequireSource } from 'react-native';
import type { PictureName } from '../../settings';
import appIcon from './pictures/appIcon.png';
import banner from './pictures/banner.png';
import covidHeader from './pictures/covidHeader.png';
import title from './pictures/title.png';

/** What the settings of an edition can name. */
export const editionPictures: Record<PictureName, ImageRequireSource> = { appIcon, title, banner };

/** Lies across the top of the COVID-19 home; its left half is calm, for a title in white. */
export const covidHeaderPicture: ImageRequireSource = covidHeader;
