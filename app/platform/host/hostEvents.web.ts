import type { Unsubscribe } from '../handlers';
import type { HostModules } from './hostEvents';
import { hostModules } from './hostModules';

export type * from './hostEvents';

type Handlers = { [Module in keyof HostModules]?: Partial<HostModules[Module]> };

let handlers: Handlers = {};
/** The part of the program that stands in for the host app says here what its functions do. */
export const setHostHandlers = (added: Handlers) => void (handlers = { ...handlers, ...added });

export const { MainSetLibModule, RNMdqMbHover, shareExtensionModule } = hostModules((module, operation) =>
  (handlers as Record<string, Record<string, (...values: unknown[]) => unknown> | undefined>)[module]?.[operation]);

/** A browser has no host app that could speak. */
export const onHostEvent = (): Unsubscribe => () => {};
