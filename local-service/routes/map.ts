import type { FastifyInstance } from 'fastify';
import type { Route } from '../api';
import { escapeHtml } from '../html';
import { townPlan } from '../plan';
import { addressAt } from '../plan/addresses';
import { buildFacilities, type Facility } from '../sample/facilities';
import { fields, ids } from '../sample/groups';
import { plain } from '../sample/people';
import type { Store } from '../store';

const open = { open: true };

/** How many of them lie around a place that was searched for. */
const NEARBY = 25;
const MOST_FOUND = 40;
const numbersOf = (text: string) => text.split(',').filter(Boolean).map(Number);

/** What maps ask for: health services, addresses, and the reports of citizens with their state. */
export function mapRoutes(app: FastifyInstance, route: Route, store: Store, count: number): void {
  let built: Facility[] | undefined;
  const ofType = (type = '') => {
    const types = type.split(';');
    return (built ??= buildFacilities(count)).filter(({ subtype }) => types.includes(subtype));
  };

  route(
    'GET',
    '/webapi/gis/GetPoints',
    ({ query: { type, boundfrom = '', boundto = '' } }) => {
      const [north = 90, west = -180] = numbersOf(boundfrom);
      const [south = -90, east = 180] = numbersOf(boundto);
      return ofType(type).filter((point) => {
        return point.Latitude <= north && point.Latitude >= south && point.longitude >= west && point.longitude <= east;
      });
    },
    open,
  );
  route(
    'GET',
    '/webapi/gis/GetSearch',
    ({ query: { type, center = '', term = '' } }) => {
      const [latitude = 0, longitude = 0] = numbersOf(center);
      const away = (point: Facility) => Math.hypot(point.Latitude - latitude, point.longitude - longitude);
      const found = ofType(type).filter(({ name }) => plain(name).includes(plain(term)));
      return found.sort((one, other) => away(one) - away(other)).slice(0, term ? MOST_FOUND : NEARBY);
    },
    open,
  );

  app.get('/town-plan.json', (_request, reply) => reply.type('application/json; charset=utf-8').send(townPlan()));
  route(
    'GET',
    '/maps/api/geocode/json',
    ({ query: { latlng = '' } }) => {
      const [latitude = 0, longitude = 0] = latlng.split(',').map(Number);
      const address = addressAt([longitude, latitude]);
      return address ? { status: 'OK', results: [{ formatted_address: address }] } : { status: 'ZERO_RESULTS', results: [] };
    },
    open,
  );

  app.addContentTypeParser('text/xml', { parseAs: 'string' }, (_request, text, done) => done(null, text));
  app.post<{ Body: string }>('/Service/PublicService.asmx', ({ body }, reply) => {
    const asked = (name: string) => Number(new RegExp(`<${name}>(-?\\d+)</`).exec(body)?.[1] ?? -1);
    const isFields = body.includes('<GetListLV');
    const fits = (value: number, name: string) => asked(name) === -1 || asked(name) === value;
    const found = isFields
      ? fields.map(([id, name]) => ({ IDGUID: id, Ten: name }))
      : reportPoints(store).filter(
          (point) =>
            fits(point.LinhVucID, 'LinhVucID') &&
            fits(point.MucDoID, 'MucDoID') &&
            fits(point.TrangThaiID, 'TrangThaiID'),
        );
    const name = isFields ? 'GetListLVResult' : 'DanhSachPAResult';
    return reply
      .type('text/xml; charset=utf-8')
      .send(
        `<soap:Envelope xmlns:soap="http://schemas.xmlsoap.org/soap/envelope/"><soap:Body><${name}>${escapeHtml(JSON.stringify(found))}</${name}></soap:Body></soap:Envelope>`,
      );
  });
}

function reportPoints(store: Store) {
  return store.list('HasEntry', ids.feedback).flatMap(({ id }) => {
    const { content, extend } = store.get('Entry', id)?.data ?? {};
    const place = placeOf(String(extend));
    if (!place?.latitude) return [];
    return {
      Id: id,
      LinhVucID: Math.max(
        0,
        fields.findIndex(([tag]) => store.list('HasTag', id).some((one) => one.id === tag)),
      ),
      MucDoID: Number(id) % 7 === 0 ? 2 : 1,
      TrangThaiID: place.state === 2 ? 1 : (place.state ?? 0),
      TolmID: id,
      NoiDungPA: content,
      Latitude: place.latitude,
      Longitude: place.longtitude,
      SourceID: 1,
    };
  });
}

function placeOf(extend: string): { latitude?: number; longtitude?: number; state?: number } | undefined {
  try {
    return JSON.parse(extend);
  } catch {
    // Not every entry is a report; some keep plain text here.
    return undefined;
  }
}
