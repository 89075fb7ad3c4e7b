import { openRecorder, type RecordedFile } from '../../../../platform/media/recorder';
import { LONGEST } from './recording';

const SETTINGS = { sampleRate: 22050, channels: 1, bitRate: 32000 };
const RATIONALE = { title: 'Microphone Permission', message: 'Need access to record.' };

/** One voice message, from the press on the button to its file. */
export class VoiceTake {
  /** Resolves when the microphone is ready. */
  readonly opened = openRecorder(SETTINGS, RATIONALE);
  /** In whole seconds. */
  length = 0;
  private clock: ReturnType<typeof setInterval> | undefined;
  private file: Promise<RecordedFile> | undefined;

  /** Records no more than the longest time; what was said until then stays. */
  async start(onProgress: (seconds: number) => void) {
    const recorder = await this.opened;
    recorder.start();
    const startedAt = Date.now();
    this.clock = setInterval(() => {
      this.length = Math.floor((Date.now() - startedAt) / 1000);
      onProgress(this.length);
      // Whoever asks for the file hears of a failure.
      if (this.length >= LONGEST) this.finish().catch(() => undefined);
    }, 1000);
  }

  finish(): Promise<RecordedFile> {
    clearInterval(this.clock);
    this.file ??= this.opened.then((recorder) => recorder.stop());
    return this.file;
  }

  async discard() {
    clearInterval(this.clock);
    if (!this.file) await (await this.opened).discard();
  }
}
