/** What the weather service tells of a place, as far as it is read. Temperatures are in kelvin. */
export interface CurrentWeatherAnswer {
  main?: { temp?: number };
  weather?: { description?: string; icon?: string }[];
}

export interface DailyForecastAnswer {
  /** A day each, today first; `dt` in seconds. */
  list?: { dt: number; temp?: { min?: number; max?: number }; humidity?: number; weather?: { icon?: string }[] }[];
}
