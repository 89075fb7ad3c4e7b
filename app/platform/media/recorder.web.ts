import type { Recorder, RecorderSettings } from './recorder';
import type { Rationale } from '../permissions';

export type { RecordedFile, Recorder, RecorderSettings } from './recorder';

/** The first is played everywhere; who can't record it can record the second, which nearly everyone plays. */
const FORMATS = ['audio/mp4;codecs=mp4a.40.2', 'audio/webm;codecs=opus'];

export async function openRecorder({ sampleRate, channels, bitRate }: RecorderSettings, _rationale?: Rationale): Promise<Recorder> {
  const stream = await navigator.mediaDevices.getUserMedia({ audio: { channelCount: channels, sampleRate } });
  const mimeType = FORMATS.find((format) => MediaRecorder.isTypeSupported(format));
  const recording = new MediaRecorder(stream, { mimeType, audioBitsPerSecond: bitRate });
  // It also ends, and hands over what it has, when the microphone is unplugged.
  const data = new Promise<Blob>((resolve) => {
    recording.ondataavailable = (event) => resolve(event.data);
  });
  const closeMicrophone = () => stream.getTracks().forEach((track) => track.stop());
  return {
    start: () => recording.start(),
    async stop() {
      if (recording.state !== 'inactive') recording.stop();
      const file = await data;
      closeMicrophone();
      // Players that know the format don't all know it with its codec.
      return { uri: URL.createObjectURL(file), type: file.type.split(';')[0]! };
    },
    discard: () => Promise.resolve(closeMicrophone()),
  };
}
