import { Map } from 'immutable';
import type { BoundSelectors, PersistentMap, RootState, StoreAction } from './types';

// eslint-disable-next-line @typescript-eslint/no-explicit-any -- a handler knows the payload of its own type
export type Handler<State> = (state: State, action: StoreAction<any>) => State;
export type Reducer<State = PersistentMap> = (state: State | undefined, action: StoreAction) => State;

export function createReducer<State>(initial: State, handlers: Record<string, Handler<State>>): Reducer<State> {
  return (state = initial, action) => {
    const handler = Object.hasOwn(handlers, action.type) ? handlers[action.type] : undefined;
    return handler ? handler(state, action) : state;
  };
}

/** Applies the reducer only to actions that pass; the first call passes always, for the initial state. */
export function createFilteredReducer<State>(
  reducer: Reducer<State>,
  passes: (action: StoreAction) => boolean,
): Reducer<State> {
  return (state, action) => (state === undefined || passes(action) ? reducer(state, action) : state);
}

/** The generic actions that mean one root key. */
export function byStateKey(stateKey: string) {
  return ({ condition }: StoreAction) =>
    condition?.stateKey === stateKey && !(condition.statePath && condition.statePath.length > 0);
}

/** Passes the state through the reducers in turn. */
export function chainReducers<State>(...reducers: Reducer<State>[]): Reducer<State> {
  return (state, action) => reducers.reduce((result: State | undefined, reducer) => reducer(result, action), state) as State;
}

/** One reducer per key of a persistent map; other keys keep their values. */
// eslint-disable-next-line @typescript-eslint/no-explicit-any -- each key has a state of its own
export function combineReducers(reducers: Record<string, Reducer<any>>): Reducer {
  const table = Object.entries(reducers);
  return (state = Map(), action) =>
    state.withMutations((next) => {
      for (const [key, reducer] of table) {
        const current: unknown = state.get(key);
        const result: unknown = reducer(current, action);
        if (result !== current) next.set(key, result);
      }
    });
}

type Unbound = (value: never, ...args: never[]) => unknown;
type Bound<Selector> = Selector extends (value: never, ...args: infer Args) => infer Result
  ? (state: RootState, ...args: Args) => Result
  : never;

/** The same selectors over the root state, each looking at the value that lies at the key path. */
export function bindSelectors<Selectors extends Record<string, Unbound>>(
  selectors: Selectors,
  keyPath: string[],
): { [Name in keyof Selectors]: Bound<Selectors[Name]> } {
  const bound: BoundSelectors = {};
  for (const [name, selector] of Object.entries(selectors)) {
    bound[name] = (state, ...args) => selector((state.getIn(keyPath) ?? EMPTY) as never, ...(args as never[]));
  }
  return bound as { [Name in keyof Selectors]: Bound<Selectors[Name]> };
}

const EMPTY = Map();
