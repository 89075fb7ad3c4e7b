import type { ScreenProps } from '../../../shell/navigation/types';
import { FilmPlayer } from './FilmPlayer';

/** The full-screen player's route. */
export const VideoBase = ({ navigation, route: { params } }: ScreenProps<'VideoBase'>) => (
  <FilmPlayer url={params.url} startAt={params.currentTimeVideo} onClose={navigation.goBack} />
);
