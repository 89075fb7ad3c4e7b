import { Asset } from 'expo-asset';
import { memberOf } from '../../../base/memberOf';
import type { FeedbackPointRecord } from '../../types';

/** What the map tells apart, by the values of the service. */
export const pointStates = { waiting: 0, inProgress: 1, done: 3 };
export const URGENT = 2;

/** By field; the last one is "other". */
const prefixes = ['canhbao', 'oto', 'dienluc', 'capnuoc', 'thoatnuoc', 'chieusang', 'cayxanh', 'vienthong', 'trattudothi', 'canhbao'];
const suffixes: Record<number, string> = { [pointStates.inProgress]: '3', [pointStates.done]: '2' };

/* eslint-disable @typescript-eslint/no-require-imports -- the bundler wants each picture named */
const feedbackPointIcons: Record<string, number> = {
  'canhbao-4': require('./image/imagePointMap/canhbao-4.png'),
  'canhbao-3': require('./image/imagePointMap/canhbao-3.png'),
  'canhbao-2': require('./image/imagePointMap/canhbao-2.png'),
  'canhbao-kc': require('./image/imagePointMap/canhbao-kc.png'),
  'oto-4': require('./image/imagePointMap/oto-4.png'),
  'oto-3': require('./image/imagePointMap/oto-3.png'),
  'oto-2': require('./image/imagePointMap/oto-2.png'),
  'oto-kc': require('./image/imagePointMap/oto-kc.png'),
  'dienluc-4': require('./image/imagePointMap/dienluc-4.png'),
  'dienluc-3': require('./image/imagePointMap/dienluc-3.png'),
  'dienluc-2': require('./image/imagePointMap/dienluc-2.png'),
  'dienluc-kc': require('./image/imagePointMap/dienluc-kc.png'),
  'capnuoc-4': require('./image/imagePointMap/capnuoc-4.png'),
  'capnuoc-3': require('./image/imagePointMap/capnuoc-3.png'),
  'capnuoc-2': require('./image/imagePointMap/capnuoc-2.png'),
  'capnuoc-kc': require('./image/imagePointMap/capnuoc-kc.png'),
  'thoatnuoc-4': require('./image/imagePointMap/thoatnuoc-4.png'),
  'thoatnuoc-3': require('./image/imagePointMap/thoatnuoc-3.png'),
  'thoatnuoc-2': require('./image/imagePointMap/thoatnuoc-2.png'),
  'thoatnuoc-kc': require('./image/imagePointMap/thoatnuoc-kc.png'),
  'chieusang-4': require('./image/imagePointMap/chieusang-4.png'),
  'chieusang-3': require('./image/imagePointMap/chieusang-3.png'),
  'chieusang-2': require('./image/imagePointMap/chieusang-2.png'),
  'chieusang-kc': require('./image/imagePointMap/chieusang-kc.png'),
  'cayxanh-4': require('./image/imagePointMap/cayxanh-4.png'),
  'cayxanh-3': require('./image/imagePointMap/cayxanh-3.png'),
  'cayxanh-2': require('./image/imagePointMap/cayxanh-2.png'),
  'cayxanh-kc': require('./image/imagePointMap/cayxanh-kc.png'),
  'vienthong-4': require('./image/imagePointMap/vienthong-4.png'),
  'vienthong-3': require('./image/imagePointMap/vienthong-3.png'),
  'vienthong-2': require('./image/imagePointMap/vienthong-2.png'),
  'vienthong-kc': require('./image/imagePointMap/vienthong-kc.png'),
  'trattudothi-4': require('./image/imagePointMap/trattudothi-4.png'),
  'trattudothi-3': require('./image/imagePointMap/trattudothi-3.png'),
  'trattudothi-2': require('./image/imagePointMap/trattudothi-2.png'),
  'trattudothi-kc': require('./image/imagePointMap/trattudothi-kc.png'),
};
/* eslint-enable */

/** Address of the picture that tells a report's field, and how far it has come or that it is urgent. */
export function feedbackPointIcon({ LinhVucID, TrangThaiID, MucDoID }: FeedbackPointRecord, showsUrgency: boolean): string {
  const state = showsUrgency && MucDoID === URGENT ? 'kc' : (suffixes[TrangThaiID] ?? '4');
  return Asset.fromModule(memberOf(feedbackPointIcons, `${prefixes[LinhVucID] ?? 'canhbao'}-${state}`) ?? feedbackPointIcons['canhbao-4']!).uri;
}
