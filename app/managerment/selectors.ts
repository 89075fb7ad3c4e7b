import { listSliceSelectors } from '../base/edgeState';
import { objectSelectors } from '../base/objectState';
import { bindSelectors } from '../base/reducer';

export const hasFeedbackPointSelectors = bindSelectors(listSliceSelectors, ['HasFeedbackPoint']);
export const feedbackPointSelectors = bindSelectors(objectSelectors, ['FeedbackPoint']);
export const feedbackFieldSelectors = bindSelectors(objectSelectors, ['FeedbackField']);
export const tipPointSelectors = bindSelectors(objectSelectors, ['TipPoint']);
export const hasPointSearchSelectors = bindSelectors(listSliceSelectors, ['HasPointSearch']);
export const pointSearchSelectors = bindSelectors(objectSelectors, ['PointSearch']);
