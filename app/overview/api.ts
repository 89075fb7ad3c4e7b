import { askOutside } from '../base/askOutside';
import { queryString } from '../base/callApi';
import { isWebAddress } from '../base/links';
import { isRecord } from '../base/persistent';
import { keepSound } from '../platform/deviceFiles/files';
import { settings } from '../settings';

const { googleApiKeys, speechUrls, textDetectionUrl } = settings;

/** All text in a photo; empty when there is none. */
export async function findText(photo: string): Promise<string> {
  const answer = (await askOutside(`${textDetectionUrl}/v1/images:annotate${queryString({ key: googleApiKeys.DETECT_TEXT_IMAGE })}`, {
    requests: [{ image: { content: photo }, features: [{ type: 'DOCUMENT_TEXT_DETECTION', maxResults: 5 }] }],
  })) as { responses: { textAnnotations?: { description?: unknown }[]; error?: unknown }[] };
  const [page] = answer.responses;
  if (page?.error) throw new Error('The photo was not looked at');
  const text = page?.textAnnotations?.[0]?.description;
  return typeof text === 'string' ? text : '';
}

/** Has the cloud speak, and gives the address of the sound. */
export async function speakInCloud(text: string): Promise<string> {
  const answer = await askOutside(`${speechUrls.google}/v1beta1/text:synthesize${queryString({ key: googleApiKeys.TEXT_TO_SPEECH })}`, {
    audioConfig: { audioEncoding: 'LINEAR16', pitch: 0, speakingRate: 1 },
    input: { text },
    voice: { languageCode: 'vi-VN', name: 'vi-VN-Wavenet-A' },
  });
  if (!isRecord(answer) || typeof answer.audioContent !== 'string' || !answer.audioContent) throw new Error('The cloud said nothing');
  return keepSound(answer.audioContent);
}

/** Has the organisation's own server speak. It tells where the sound will be, and where to ask whether it is there. */
export async function beginSpeech(text: string) {
  const answer = await askOutside(`${speechUrls.drux}/api/tts/main`, { text });
  if (!isRecord(answer) || !isWebAddress(answer.link_audio) || !isWebAddress(answer.status_audio)) throw new Error('The speech server names no sound');
  return { sound: answer.link_audio, progress: answer.status_audio, checks: Number(answer.number) || 0 };
}

export async function isSpoken(progress: string): Promise<boolean> {
  const answer = await askOutside(progress);
  return isRecord(answer) && answer.status === 'exists';
}
