import { createCodedApi } from '@/core/http/createCodedApi';
import { apiPath } from '@/lib/apiPath';
import { storage } from '@/platform/storage';

import { type CaptionLang, readCaptionLang } from './captions';

const LANG_KEY = 'cq.meet.captionsLang';
const VOICE_KEY = 'cq.meet.captionsVoice';

const api = createCodedApi({ root: 'meeting-captions/', timeoutMs: 15_000 });

/** Tells the service in which language one participant reads. `null` turns the subtitles off. */
export const setCaptionLang = (code: string, identity: string, lang: CaptionLang | null) =>
  api.post(apiPath`${code}`, { identity, lang });

/** What a phone cannot remember is chosen again next time. */
async function remember(key: string, value: string | null) {
  try {
    await (value ? storage.setItem(key, value) : storage.removeItem(key));
  } catch (error) {
    console.warn(error);
  }
}

const recall = (key: string) => storage.getItem(key).catch(() => null);

export const loadCaptionLang = async () => readCaptionLang(await recall(LANG_KEY)) ?? null;
export const saveCaptionLang = (lang: CaptionLang | null) => remember(LANG_KEY, lang);
export const loadCaptionVoice = async () => (await recall(VOICE_KEY)) === '1';
export const saveCaptionVoice = (on: boolean) => remember(VOICE_KEY, on ? '1' : null);
