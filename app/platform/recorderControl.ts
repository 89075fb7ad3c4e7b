import { promiseFile } from './recordedFiles';

export interface RecorderSettings {
  SampleRate: number;
  Channels: number;
  AudioEncodingBitRate: number;
  MeteringEnabled?: boolean;
}

export interface RecorderHandlers {
  /** Seconds since the start. */
  onProgress?: (event: { currentTime: number }) => void;
  onFinished?: () => void;
}

/** What records on this device; `stop` gives the address of the file. */
export interface Recording {
  start(): void;
  stop(): Promise<string>;
}

export function createRecorder(open: (path: string, settings: RecorderSettings) => Promise<Recording>) {
  let handlers: RecorderHandlers = {};
  let recording: Recording | undefined;
  let finish: { resolve: (uri: string) => void; reject: (error: Error) => void } | undefined;
  let timer: ReturnType<typeof setInterval> | undefined;
  let last: Promise<unknown> = Promise.resolve();
  // A finger may be gone before the microphone is open: what it asked for still happens in its order.
  const next = (step: () => Promise<void>) => {
    const done = last.then(step);
    last = done.catch(() => undefined);
    return done;
  };

  return {
    /** One set of handlers at a time. */
    listen: (given: RecorderHandlers) => void (handlers = given),
    /** The file can be handed on as "file://" and the path at once: reading it waits for the end. */
    prepare(path: string, settings: RecorderSettings) {
      promiseFile(`file://${path}`, new Promise((resolve, reject) => (finish = { resolve, reject })));
      const { reject } = finish!;
      return next(async () => {
        recording = await open(path, settings).catch((error: Error) => {
          reject(error);
          throw error;
        });
      });
    },
    start: () => next(async () => {
      if (!recording) throw new Error('Nothing is prepared to record');
      recording.start();
      const started = Date.now();
      timer = setInterval(() => handlers.onProgress?.({ currentTime: (Date.now() - started) / 1000 }), 250);
    }),
    stop: () => next(async () => {
      clearInterval(timer);
      const ended = recording;
      recording = undefined;
      if (!ended) return;
      finish?.resolve(await ended.stop());
      handlers.onFinished?.();
    }),
  };
}
