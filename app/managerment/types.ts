/** What the weather service tells of a place, as far as it is read. Temperatures are in kelvin. */
export interface CurrentWeatherAnswer {
  main?: { temp?: number };
  weather?: { description?: string; icon?: string }[];
}
