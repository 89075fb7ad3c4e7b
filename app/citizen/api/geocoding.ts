import { queryString } from '../../base/callApi';
import { sendRequest } from '../../platform/http';
import type { Position } from '../../platform/position';
import { settings } from '../../settings';

interface GeocoderAnswer {
  status?: string;
  results?: { formatted_address?: string }[];
}

const { geocoderUrl, googleApiKeys } = settings;

/** The address of what lies there. The service belongs to others, so it gets its own key and nothing of the user's. */
export async function findAddress({ latitude, longitude }: Position): Promise<string> {
  const query = queryString({ latlng: `${latitude},${longitude}`, key: googleApiKeys.MAP, language: 'en' });
  const { body } = await sendRequest({ method: 'GET', url: geocoderUrl + query });
  const { status, results } = JSON.parse(body) as GeocoderAnswer;
  const address = results?.[0]?.formatted_address;
  if (status !== 'OK' || !address) throw new Error('The geocoder knows no address');
  return address;
}
