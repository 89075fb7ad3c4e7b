import { AudioModule, type RecordingOptions } from 'expo-audio';
import { File, Paths } from 'expo-file-system';
import { createRecorder } from './recorderControl';

export type { RecorderHandlers, RecorderSettings } from './recorderControl';

export const documentsDirectory = Paths.document.uri.replace(/^file:\/\//, '').replace(/\/$/, '');

export const recorder = createRecorder(async (path, { SampleRate, Channels, AudioEncodingBitRate, MeteringEnabled }) => {
  // The native recorder takes the platform's options beside the common ones.
  const options: Partial<RecordingOptions> & RecordingOptions['android'] = {
    extension: '.aac',
    sampleRate: SampleRate,
    numberOfChannels: Channels,
    bitRate: AudioEncodingBitRate,
    isMeteringEnabled: MeteringEnabled,
    outputFormat: 'aac_adts',
    audioEncoder: 'aac',
  };
  const recording = new AudioModule.AudioRecorder(options);
  await recording.prepareToRecordAsync();
  return {
    start: () => recording.record(),
    async stop() {
      await recording.stop();
      const file = new File(`file://${path}`);
      if (recording.uri) await new File(recording.uri).move(file);
      recording.release();
      return file.uri;
    },
  };
});
