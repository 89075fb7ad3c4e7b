import type { SpeechHandlers } from './speechRecognition';

export type { SpeechHandlers } from './speechRecognition';

interface Recogniser {
  lang: string;
  interimResults: boolean;
  onstart: () => void;
  onend: () => void;
  onerror: (event: { error: string }) => void;
  onresult: (event: { resultIndex: number; results: ArrayLike<ArrayLike<{ transcript: string }> & { isFinal: boolean }> }) => void;
  start(): void;
  stop(): void;
  abort(): void;
}

let handlers: SpeechHandlers = {};
let current: Recogniser | undefined;

function findRecogniser() {
  const { SpeechRecognition, webkitSpeechRecognition } = globalThis as
    { SpeechRecognition?: new () => Recogniser; webkitSpeechRecognition?: new () => Recogniser };
  return SpeechRecognition ?? webkitSpeechRecognition;
}

/** One recogniser for the whole app, with one set of handlers: the last given. */
export const speechRecognition = {
  isAvailable: () => findRecogniser() !== undefined,
  listen: (given: SpeechHandlers) => void (handlers = given),
  removeListeners: () => void (handlers = {}),
  /** Rejects where the browser has no recogniser. */
  start(language: string): Promise<void> {
    const BrowserRecogniser = findRecogniser();
    if (!BrowserRecogniser) return Promise.reject(new Error('No speech recognition in this browser'));
    current?.abort();
    const recogniser = new BrowserRecogniser();
    current = recogniser;
    Object.assign(recogniser, { lang: language, interimResults: true });
    recogniser.onstart = () => handlers.onStart?.();
    recogniser.onend = () => handlers.onEnd?.();
    recogniser.onerror = ({ error }) => handlers.onError?.(error);
    recogniser.onresult = ({ resultIndex, results }) => {
      const result = results[resultIndex];
      if (!result) return;
      const texts = Array.from(result, ({ transcript }) => transcript);
      (result.isFinal ? handlers.onResults : handlers.onPartialResults)?.(texts);
    };
    recogniser.start();
    return Promise.resolve();
  },
  stop: () => current?.stop(),
  /** Stops without a result. */
  destroy: () => current?.abort(),
};
