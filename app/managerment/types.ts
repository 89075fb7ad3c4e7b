import type { Id } from '../base/types';

/** What the weather service tells of a place, as far as it is read. Temperatures are in kelvin. */
export interface CurrentWeatherAnswer {
  main?: { temp?: number };
  weather?: { description?: string; icon?: string }[];
}

export interface DailyForecastAnswer {
  /** A day each, today first; `dt` in seconds. */
  list?: { dt: number; temp?: { min?: number; max?: number }; humidity?: number; weather?: { icon?: string }[] }[];
}

/** A report on the map, as the service of reports has it. */
export interface FeedbackPointRecord {
  Id: Id | number;
  /** What it is about, from 0 to 9. */
  LinhVucID: number;
  /** 2 is urgent. */
  MucDoID: number;
  /** 0 waits, 1 is being seen to, 3 is done. */
  TrangThaiID: number;
  /** Its entry in the feed; 0 for none. */
  TolmID: Id | number;
  NoiDungPA: string;
  Latitude?: number;
  Longitude?: number;
  SourceID: number;
}

/** Which reports around a place are wanted; -1 means all. */
export interface FeedbackPointFilter {
  latitude: number;
  longitude: number;
  sourceId: number;
  typeFilter: number;
  levelFilter: number;
  fieldFilter: number;
}

/** A pharmacy, a clinic or the like. The service writes one of the coordinates with a capital. */
export interface GisPointRecord {
  Latitude: number | string;
  longitude: number | string;
  name?: string;
  description?: string;
  subtype?: string;
  /** Both follow from the position. */
  id?: Id;
  referenceId?: Id;
}

export interface MapBounds {
  /** Names of the wanted types, joined by ";". */
  listType: string;
  /** The corner in the north-west, and that in the south-east. */
  boundfrom: string;
  boundto: string;
}

export interface PlaceSearch {
  listType: string;
  center: string;
  searchKey: string;
}

/** Records as state holds them, and their ids in the order of the answer. */
export interface Points<Point = unknown> {
  points: Record<Id, { data: Point }>;
  ids: Id[];
}

export interface ScheduleItemRecord {
  id: number;
  timeStart: unknown;
  timeEnd: unknown;
  name: unknown;
  place: unknown;
}
