import { createRecorder } from './recorderControl';

export type { RecorderHandlers, RecorderSettings } from './recorderControl';

/** A page has no folders: the recording is found again by its path alone. */
export const documentsDirectory = '/documents';

export const recorder = createRecorder(async (_path, { SampleRate, Channels, AudioEncodingBitRate }) => {
  const stream = await navigator.mediaDevices.getUserMedia({ audio: { channelCount: Channels, sampleRate: SampleRate } });
  const recording = new MediaRecorder(stream, { audioBitsPerSecond: AudioEncodingBitRate });
  return {
    start: () => recording.start(),
    async stop() {
      const data = new Promise<Blob>((resolve) => {
        recording.ondataavailable = (event) => resolve(event.data);
      });
      if (recording.state !== 'inactive') recording.stop();
      stream.getTracks().forEach((track) => track.stop());
      return URL.createObjectURL(await data);
    },
  };
});
