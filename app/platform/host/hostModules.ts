import { log } from '../log';
import type { HostModules, SharedContent } from './hostEvents';

type Call = (module: string, operation: string) => ((...values: unknown[]) => unknown) | undefined;

/** The host's functions, each looked up when it is called: an older host may lack some. */
export function hostModules(find: Call): HostModules {
  const call = (module: string, operation: string) => (...values: unknown[]) => {
    const found = find(module, operation);
    if (found) return found(...values);
    log.warn(`The host app offers no ${module}.${operation}`);
    return undefined;
  };
  return {
    MainSetLibModule: {
      startTrackingAudioJackPlug: call('MainSetLibModule', 'startTrackingAudioJackPlug'),
      startWindow: call('MainSetLibModule', 'startWindow'),
      updateWindow: call('MainSetLibModule', 'updateWindow'),
      stopWindow: call('MainSetLibModule', 'stopWindow'),
    },
    RNMdqMbHover: { open: call('RNMdqMbHover', 'open') },
    shareExtensionModule: {
      data: async () => (await call('shareExtensionModule', 'data')() as SharedContent | undefined)
        ?? { type: '', value: '' },
      close: call('shareExtensionModule', 'close'),
    },
  };
}
