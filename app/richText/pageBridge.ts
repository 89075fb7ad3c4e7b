/* eslint-disable @typescript-eslint/no-explicit-any -- Which arguments belong to which name is said by the tables of both sides. */
type Functions = Record<string, (...args: any[]) => unknown>;

type Message =
  | { bridge: 'listening' }
  | { bridge: 'call'; id: number; name: string; args: unknown[] }
  | { bridge: 'answer'; id: number; result?: unknown; error?: string };

type ArgsOf<Run> = Run extends (...args: infer Args) => unknown ? Args : never;
type ResultOf<Run> = Run extends (...args: any[]) => infer Result ? Awaited<Result> : never;

export interface PageBridge<Own extends object, Others extends object> {
  /** Lets the other side call a function. Calls that came before it was defined are answered now. */
  define<Name extends keyof Own & string>(name: Name, run: Own[Name]): void;
  call<Name extends keyof Others & string>(name: Name, ...args: ArgsOf<Others[Name]>): Promise<ResultOf<Others[Name]>>;
  /** The same, when nothing depends on the answer. */
  tell<Name extends keyof Others & string>(name: Name, ...args: ArgsOf<Others[Name]>): void;
  /** Takes every text that comes from the other side. */
  receive(text: string): void;
  /** The page has ended, and another takes its place: that one is told what the last hasn't answered. Whoever has called hears of it. */
  renew(): void;
}

const ENDED = new Error('The page has ended');

/**
 * Lets a page and the program that shows it call each other's functions by name. The program is there first, so it
 * holds its calls until the page says that it listens.
 */
export function createPageBridge<Own extends object, Others extends object>(side: 'page' | 'app', post: (text: string) => void): PageBridge<Own, Others> {
  const functions = new Map<string, Functions[string]>();
  const early = new Map<string, (() => void)[]>();
  const asked = new Map<number, { resolve: (result: any) => void; reject: (error: Error) => void }>();
  let held: Message[] | undefined = side === 'app' ? [] : undefined;
  let lastId = 0;

  const send = (message: Message) => void (held ? held.push(message) : post(JSON.stringify(message)));

  async function answer(id: number, name: string, args: unknown[]) {
    try {
      send({ bridge: 'answer', id, result: await functions.get(name)!(...args) });
    } catch (error) {
      send({ bridge: 'answer', id, error: String(error) });
    }
  }

  function take(message: Message) {
    if (message.bridge === 'listening') {
      const waiting = held ?? [];
      held = undefined;
      waiting.forEach(send);
    } else if (message.bridge === 'call') {
      const { id, name, args } = message;
      if (functions.has(name)) void answer(id, name, args);
      else early.set(name, [...(early.get(name) ?? []), () => void answer(id, name, args)]);
    } else if (message.bridge === 'answer') {
      const question = asked.get(message.id);
      asked.delete(message.id);
      if (message.error === undefined) question?.resolve(message.result);
      else question?.reject(new Error(message.error));
    }
  }

  const call = (name: string, args: unknown[]) =>
    new Promise<any>((resolve, reject) => {
      lastId += 1;
      asked.set(lastId, { resolve, reject });
      send({ bridge: 'call', id: lastId, name, args });
    });

  const tell = (name: string, args: unknown[]): void => void call(name, args).catch((error) => error === ENDED && tell(name, args));

  if (side === 'page') send({ bridge: 'listening' });
  return {
    define(name, run) {
      functions.set(name, run as Functions[string]);
      early.get(name)?.forEach((answerNow) => answerNow());
      early.delete(name);
    },
    call: (name, ...args) => call(name, args),
    tell: (name, ...args) => tell(name, args),
    receive(text) {
      const message = readMessage(text);
      if (message) take(message);
    },
    renew() {
      held = [];
      for (const { reject } of asked.values()) reject(ENDED);
      asked.clear();
    },
  };
}

/** Other scripts use the same channel. */
function readMessage(text: string): Message | undefined {
  try {
    const message = JSON.parse(text) as Message | null;
    return message?.bridge ? message : undefined;
  } catch {
    return undefined;
  }
}
