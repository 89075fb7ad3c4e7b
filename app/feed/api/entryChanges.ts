import { DOMAIN_URL } from '../../base/configServer';
import { RestResource } from '../../base/resources';
import type { Id } from '../../base/types';
import { decodeRecord } from '../../organisation/selectors';
import type { Versioned } from '../actions/history';

const hiding = new RestResource(`${DOMAIN_URL}/entries/{id}/hide`);
const settings = new RestResource(`${DOMAIN_URL}/entries/{id}/config`);
const versions = new RestResource(`${DOMAIN_URL}/{kind}/{id}/versions`);

export const hideEntry = (id: Id, isUnHide: boolean) => (isUnHide ? hiding.delete({ id }) : hiding.post({ id }));

/** `config` is a JSON text of the settings that change. */
export const configEntry = (groupId: Id, id: Id, config: string) =>
  settings.post({ id }, decodeRecord(config), { 'group-id': groupId, 'X-Header': JSON.stringify({ 'group-id': groupId }) });

export const getVersions = (id: Id, type: Versioned['type']) =>
  versions.get({ kind: type === 'entry' ? 'entries' : 'comments', id });
