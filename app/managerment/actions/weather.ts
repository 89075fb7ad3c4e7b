import { createActionNoAppID } from '../../base/actions';
import type { CurrentWeatherAnswer, DailyForecastAnswer } from '../types';

export const WEATHER = { GET_CURRENT: 'WEATHER_GET_CURRENT', GET_DAILY: 'WEATHER_GET_DAILY' };

export interface WeatherPlace {
  lat: number;
  lon: number;
}

export interface WeatherQuestion<Answer = unknown> extends WeatherPlace {
  /** Gets nothing when there is no answer. */
  onAnswer: (answer?: Answer) => void;
}

const ask = <Answer>(type: string) => (place: WeatherPlace, onAnswer: WeatherQuestion<Answer>['onAnswer']) =>
  createActionNoAppID(type, { ...place, onAnswer });

export const weatherAction = {
  getCurrent: ask<CurrentWeatherAnswer>(WEATHER.GET_CURRENT),
  getDaily: ask<DailyForecastAnswer>(WEATHER.GET_DAILY),
};
