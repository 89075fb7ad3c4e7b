import { spawn } from 'node:child_process';
import { join } from 'node:path';
import { buffer } from 'node:stream/consumers';
import { Refusal } from '../api';

/** Reads a text aloud, as a WAV file. */
export async function speak(text: string): Promise<Buffer> {
  const program = spawn(process.execPath, [join(__dirname, 'speak.mjs')], { stdio: ['pipe', 'pipe', 'ignore'] });
  // A program that can't start has stopped listening; the missing sound tells of that.
  program.stdin.on('error', () => {});
  program.stdin.end(text);
  const sound = await buffer(program.stdout);
  if (sound.length === 0) throw new Refusal(503, 'This machine has no voice: the package espeak-ng is missing');
  return sound;
}

interface Speech {
  sound: Promise<Buffer>;
  isReady: boolean;
}

const KEPT = 50;

/** What was spoken lately, or is being spoken, by its id. */
export class Speeches {
  private readonly held = new Map<string, Speech>();

  get(id: string): Speech | undefined {
    return this.held.get(id);
  }

  begin(id: string, text: string): Speech {
    const speech = { sound: speak(text), isReady: false };
    this.held.set(id, speech);
    speech.sound.then(() => (speech.isReady = true), () => this.held.delete(id));
    const [oldest] = this.held.keys();
    if (this.held.size > KEPT && oldest) this.held.delete(oldest);
    return speech;
  }
}
