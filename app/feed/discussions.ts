import { Map, isMap } from 'immutable';
import type { Id, PersistentMap } from '../base/types';
import type { Messages } from '../messenger/types';

const dataOf = (record: PersistentMap) => record.get('data', Map()) as PersistentMap;

/** The quoted message, in the form in which comments quote each other. */
function asCommentQuote(quote: PersistentMap): PersistentMap {
  const { senderId: userId, createdDate: createdTime } = dataOf(quote).toObject();
  return quote.update('data', Map(), (data) =>
    (data as PersistentMap)
      .deleteAll(['createdDate', 'senderId', 'threadId', 'quoteSender', 'offlineId'])
      .merge({ userId, createdTime, contentMd: '{}', fVersion: '1', oType: '4' }),
  );
}

export const convertQuoteToMessage = (quote: PersistentMap | '' | undefined) =>
  quote ? asCommentQuote(quote).deleteIn(['data', 'type']) : '';

/** Comments as the messages of their entry's thread. */
export function convertCommentToMessage(comments: PersistentMap, threadId: Id, convertsQuotes = false, offlineId?: Id) {
  const convertData = (data: PersistentMap) => {
    const { userId: senderId, createdTime: createdDate, quote } = data.toObject();
    const message = data
      .deleteAll(['userId', 'createdTime'])
      .merge({ threadId, type: 'text', senderId, createdDate, ...(offlineId && { offlineId }) });
    return convertsQuotes && isMap(quote)
      ? message.set('quote', JSON.stringify(asCommentQuote(quote as PersistentMap)))
      : message;
  };
  return comments.map((comment: PersistentMap) =>
    comment.set('fetchStatus', true).set('data', convertData(dataOf(comment))),
  ) as unknown as Messages;
}
