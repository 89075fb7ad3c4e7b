import { tellOfLists } from '../base/listsInMotion';
import { stateKeys } from '../base/stateKeys';

export const CHOSEN_ALONG: string[] = [stateKeys.HasAttachment, stateKeys.Tagged, stateKeys.HasTag];

tellOfLists({
  tapped: [stateKeys.HasComment, stateKeys.ReactionAll, stateKeys.ReactionTypes, stateKeys.HasPin],
  chosenAlong: CHOSEN_ALONG,
  written: { [stateKeys.HasComment]: stateKeys.Comment, [stateKeys.HasEntry]: stateKeys.Entry },
});
