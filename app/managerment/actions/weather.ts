import { createActionNoAppID } from '../../base/actions';
import type { CurrentWeatherAnswer } from '../types';

export const WEATHER = { GET_CURRENT: 'WEATHER_GET_CURRENT' };

export interface WeatherPlace {
  lat: number;
  lon: number;
}

export interface WeatherQuestion<Answer> extends WeatherPlace {
  /** Isn't called when there is no answer. */
  onAnswer: (answer: Answer) => void;
}

export const weatherAction = {
  getCurrent: (place: WeatherPlace, onAnswer: (answer: CurrentWeatherAnswer) => void) =>
    createActionNoAppID(WEATHER.GET_CURRENT, { ...place, onAnswer }),
};
