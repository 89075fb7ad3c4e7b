import { ReactionDrawing } from './ReactionDrawing';

/** A reaction as summaries show it; a reaction of no kind counts as a like. */
export const ReactionTypeIcon = ({ type }: { type: number | string }) => <ReactionDrawing code={Number(type) || 1} size={18} />;
