import { askOutside } from '../../base/askOutside';
import { queryString } from '../../base/callApi';
import { settings } from '../../settings';
import type { WeatherPlace } from '../actions/weather';

const { url, currentKey, dailyKey } = settings.weather;

const ask = (path: string, APPID: string, { lat, lon }: WeatherPlace) => askOutside(url + path + queryString({ APPID, lat, lon }));

export const getCurrentWeather = (place: WeatherPlace) => ask('/data/2.5/weather', currentKey, place);
export const getDailyForecast = (place: WeatherPlace) => ask('/data/2.5/forecast/daily', dailyKey, place);
