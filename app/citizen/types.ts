/** Where something is that a citizen reports. Both degrees are 0 where nobody knows. */
export interface Place {
  address: string;
  latitude: number;
  longitude: number;
}
