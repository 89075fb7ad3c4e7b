import { DeviceEventEmitter, NativeModules } from 'react-native';
import type { Unsubscribe } from '../handlers';
import { hostModules } from './hostModules';

/** What another app shared with this one: `value` is the text, or the address of the file. */
export interface SharedContent {
  type: string;
  value: string;
  /** The file's, where the host tells it. */
  name?: string;
}

/** The functions that the app around this program offers, under the names that it gives them. */
export interface HostModules {
  MainSetLibModule: {
    startTrackingAudioJackPlug(): void;
    startWindow(rootName: string, threadId: string): void;
    updateWindow(rootName: string, threadId: string): void;
    stopWindow(): void;
  };
  RNMdqMbHover: { open(threadId: string): void };
  shareExtensionModule: { data(): Promise<SharedContent>; close(): void };
}

export interface HostEvents {
  eventA: string;
}

type NativeModule = Record<string, (...values: unknown[]) => unknown>;

export function onHostEvent<Name extends keyof HostEvents>(name: Name, handler: (value: HostEvents[Name]) => void): Unsubscribe {
  const subscription = DeviceEventEmitter.addListener(name, handler);
  return () => subscription.remove();
}

export const { MainSetLibModule, RNMdqMbHover, shareExtensionModule } = hostModules((module, operation) => {
  const native = (NativeModules as Record<string, NativeModule | undefined>)[module];
  return native?.[operation] && ((...values) => native[operation]?.(...values));
});
