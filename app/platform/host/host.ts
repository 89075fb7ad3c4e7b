import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';

/** What the app around this program can show, under the names that it uses. */
// eslint-disable-next-line @typescript-eslint/no-explicit-any -- each root is given properties of its own
export type HostRoots = Record<string, ComponentType<any>>;

const runtime = globalThis as { navigator?: { userAgent?: string } };
// Libraries ask for it to know where they run.
runtime.navigator = Object.assign(runtime.navigator ?? {}, { userAgent: 'react-native' });

export function startRoots(roots: HostRoots) {
  for (const [name, Root] of Object.entries(roots)) AppRegistry.registerComponent(name, () => Root);
}
