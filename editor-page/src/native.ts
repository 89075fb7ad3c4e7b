import type { AppFunctions, PageFunctions } from '../../app/richText/editorPage';
import { createPageBridge } from '../../app/richText/pageBridge';

declare global {
  interface Window {
    /** The phone's web view. */
    ReactNativeWebView?: { postMessage(text: string): void };
  }
}

const phone = window.ReactNativeWebView;

function post(text: string) {
  if (phone) phone.postMessage(text);
  // As `platform/webViews/webView` knows messages from the pages that it frames.
  else if (parent !== window) parent.postMessage({ webView: 'message', data: text, url: location.href }, '*');
}

const bridge = createPageBridge<PageFunctions, AppFunctions>('page', post);

const receive = (event: Event) => {
  const { data, source } = event as MessageEvent<unknown>;
  // The phone's messages come from no window, and no frame can send one like them.
  if (typeof data === 'string' && source === (phone ? null : parent)) bridge.receive(data);
};
(phone ? document : window).addEventListener('message', receive);

export const { define, tell } = bridge;
export const startRecord = () => bridge.call('editorMounted');

/** What goes wrong here is seen in the app's log. */
export function forwardLog() {
  const report = console.error;
  console.error = (line: unknown, ...more: unknown[]) => {
    report(line, ...more);
    tell('pushText', String(line));
  };
  addEventListener('error', ({ message }) => tell('pushText', message));
  addEventListener('unhandledrejection', ({ reason }) => tell('pushText', String(reason)));
}
