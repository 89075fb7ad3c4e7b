/**
 * How often a message goes out before it is marked as failed: in so many rounds, with the pauses of `base/fetchEntity`
 * between them. Each try waits for its answer as long as `base/callApi` says. After fewer rounds a pause would follow the
 * last one, too: the message would be given up, with all that wait behind it, though the network may be back for seconds.
 */
export const ROUNDS = 5;
/** A round has more than one where answers get lost at once. */
export const TRIES_A_ROUND = 3;
