import { queryString } from '../../base/callApi';
import { sendRequest } from '../../platform/http';
import { settings } from '../../settings';
import type { WeatherPlace } from '../actions/weather';

const { url, currentKey, dailyKey } = settings.weather;

/** The service belongs to others, so it gets its own key and nothing of the user's. */
async function ask(path: string, APPID: string, { lat, lon }: WeatherPlace): Promise<unknown> {
  const { status, body } = await sendRequest({ method: 'GET', url: url + path + queryString({ APPID, lat, lon }) });
  if (status !== 200) throw new Error(`The weather service answers ${status}`);
  return JSON.parse(body);
}

export const getCurrentWeather = (place: WeatherPlace) => ask('/data/2.5/weather', currentKey, place);
export const getDailyForecast = (place: WeatherPlace) => ask('/data/2.5/forecast/daily', dailyKey, place);
