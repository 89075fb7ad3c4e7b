import { AudioModule, type RecordingOptions } from 'expo-audio';
import { File, Paths } from 'expo-file-system';
import { requestPermission, type Rationale } from '../permissions';

export interface RecorderSettings {
  sampleRate: number;
  channels: number;
  /** In bits per second. */
  bitRate: number;
}

export interface RecordedFile {
  uri: string;
  /** MIME type. */
  type: string;
}

export interface Recorder {
  start: () => void;
  stop: () => Promise<RecordedFile>;
  /** Lets go of the microphone, and of what was recorded. */
  discard: () => Promise<void>;
}

const dayBeforeStart = Date.now() - 86_400_000;

/** Deletes recordings from more than a day before this run: they are sent by now, or have a file copy. Later ones may still be played. */
function deleteOld() {
  for (const file of Paths.document.list()) {
    const [, time] = /^record_(\d+)\.aac$/.exec(file.name) ?? [];
    if (Number(time) < dayBeforeStart) file.delete();
  }
}

/** Makes the microphone ready; asks for it if needed. Rejects when there is none, or no permission to use it. */
export async function openRecorder(settings: RecorderSettings, rationale?: Rationale): Promise<Recorder> {
  if (!(await requestPermission('microphone', rationale))) throw new Error('No permission to use the microphone');
  deleteOld();
  // The native recorder takes the platform's options beside the common ones.
  const options: Partial<RecordingOptions> & RecordingOptions['android'] = {
    extension: '.aac',
    sampleRate: settings.sampleRate,
    numberOfChannels: settings.channels,
    bitRate: settings.bitRate,
    audioEncoder: 'aac',
    // The bare sound stream doesn't tell players how long it is.
    outputFormat: 'mpeg4',
  };
  const recording = new AudioModule.AudioRecorder(options);
  await recording.prepareToRecordAsync();
  const finish = async () => {
    // The phone gives an address only if it could finish the file, for which it needs room. The library's types leave that out.
    const { url } = (await recording.stop()) as unknown as { url?: string };
    const file = new File(recording.uri ?? '');
    recording.release();
    return { file, isWhole: Boolean(url) };
  };
  return {
    start: () => recording.record(),
    async stop() {
      const { file, isWhole } = await finish();
      if (!isWhole) {
        if (file.exists) file.delete();
        throw new Error('The recording broke off');
      }
      // The cache may be emptied before the file has been sent.
      await file.move(new File(Paths.document, `record_${Date.now()}.aac`));
      return { uri: file.uri, type: 'application/aac' };
    },
    async discard() {
      const { file } = await finish();
      if (file.exists) file.delete();
    },
  };
}
