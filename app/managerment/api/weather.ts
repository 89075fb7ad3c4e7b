import { askOutside } from '../../base/askOutside';
import { queryString } from '../../base/callApi';
import { settings } from '../../settings';
import type { WeatherPlace } from '../actions/weather';
import type { CurrentWeatherAnswer, DailyForecastAnswer } from '../types';

const { url, currentKey, dailyKey } = settings.weather;

const ask = (path: string, APPID: string, { lat, lon }: WeatherPlace) => askOutside(url + path + queryString({ APPID, lat, lon }));

export async function getCurrentWeather(place: WeatherPlace): Promise<CurrentWeatherAnswer> {
  const answer = (await ask('/data/2.5/weather', currentKey, place)) as CurrentWeatherAnswer | null;
  if (typeof answer?.main?.temp !== 'number') throw new Error('The answer has no weather');
  return answer;
}

export async function getDailyForecast(place: WeatherPlace): Promise<DailyForecastAnswer> {
  const answer = (await ask('/data/2.5/forecast/daily', dailyKey, place)) as DailyForecastAnswer | null;
  if (!Array.isArray(answer?.list) || typeof answer.list[0]?.dt !== 'number') throw new Error('The answer has no days');
  return answer;
}
