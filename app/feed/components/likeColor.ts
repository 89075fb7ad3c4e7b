import { themePalettes, useTheme } from '../../contants/styles';
import { REACTION_COLOR } from '../reactionTypes';

/** On dark ground the blue of a like can't be read. */
export const useLikeColor = () => (useTheme() === themePalettes.light ? REACTION_COLOR[1]! : '#8ab4f8');
