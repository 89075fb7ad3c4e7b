import { askOutside } from '../../base/askOutside';
import { queryString } from '../../base/callApi';
import type { Position } from '../../platform/maps/position';
import { settings } from '../../settings';

interface GeocoderAnswer {
  status?: string;
  results?: { formatted_address?: string }[];
}

const { geocoderUrl, googleApiKeys } = settings;

/** The address of what lies there. */
export async function findAddress({ latitude, longitude }: Position): Promise<string> {
  const query = queryString({ latlng: `${latitude},${longitude}`, key: googleApiKeys.MAP, language: 'en' });
  const { status, results } = (await askOutside(geocoderUrl + query)) as GeocoderAnswer;
  const address = results?.[0]?.formatted_address;
  if (status !== 'OK' || !address) throw new Error('The geocoder knows no address');
  return address;
}
