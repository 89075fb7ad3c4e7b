import { createHandlers, type Unsubscribe } from './handlers';
import type { HostEvents, HostModules } from './hostEvents';
import { hostModules } from './hostModules';

export type * from './hostEvents';

type Handlers = { [Module in keyof HostModules]?: Partial<HostModules[Module]> };

let handlers: Handlers = {};
/** The part of the program that stands in for the host app says here what its functions do. */
export const setHostHandlers = (added: Handlers) => void (handlers = { ...handlers, ...added });

export const { MainSetLibModule, RNMdqMbHover, shareExtensionModule } = hostModules((module, operation) =>
  (handlers as Record<string, Record<string, (...values: unknown[]) => unknown> | undefined>)[module]?.[operation]);

const events = createHandlers<{ name: string; value: unknown }>();
/** Speaks as the host app would. */
export const sendHostEvent = <Name extends keyof HostEvents>(name: Name, value: HostEvents[Name]) =>
  events.tell({ name, value });

export const onHostEvent = <Name extends keyof HostEvents>(name: Name, handler: (value: HostEvents[Name]) => void): Unsubscribe =>
  events.add((event) => {
    if (event.name === name) handler(event.value as HostEvents[Name]);
  });
