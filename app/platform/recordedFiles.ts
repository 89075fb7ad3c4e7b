const files = new Map<string, Promise<string>>();

/** A recording is handed on under its address while it still runs; who reads it gets the finished file. */
export function promiseFile(uri: string, finished: Promise<string>) {
  files.set(uri, finished);
  finished.catch(() => undefined);
}

export const finishedFile = (uri: string) => files.get(uri) ?? Promise.resolve(uri);
