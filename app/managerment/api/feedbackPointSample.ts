import { ObjectsApi } from '../../base/resources';
import { settings } from '../../settings';
import { nameApp } from '../../settings/editions';

const { ids = [], records = {} } = settings.feedbackPointSample ?? {};

/** Answers like a server, with the records of the edition. */
class SampleApi extends ObjectsApi {
  override getList() {
    return Promise.resolve({
      response: { HasFeedbackPoint: { '-1': { itemIds: ids } }, FeedbackPoint: records[nameApp] ?? {} },
    });
  }
}

export const feedbackPointSampleApi = new SampleApi('feedbackPoint');
