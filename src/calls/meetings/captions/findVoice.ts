import { maxBy } from 'es-toolkit';

import { speech, type SpeechVoice } from '@/platform/speech';

import { CAPTION_LANGS, type CaptionLang } from './captions';

/** `isMissing`: the phone has none for the language. Without an identifier it speaks in its own. */
export interface FoundVoice {
  isMissing: boolean;
  identifier?: string;
}

export const localeOf = (lang: CaptionLang) =>
  CAPTION_LANGS.find(({ code }) => code === lang)?.locale ?? 'en-US';

const normalised = (tag: string) => tag.toLowerCase().replace('_', '-');

/** What speaks for and against a voice. */
const MARKS: [RegExp, number][] = [
  [/premium|enhanced|siri/i, 2],
  [/compact|espeak/i, -2],
];

function scoreOf({ identifier, name, language, quality }: SpeechVoice, target: string): number {
  const words = `${identifier} ${name}`;
  return (
    (normalised(language) === target ? 3 : 0) +
    (/network/i.test(identifier) ? -4 : 0) +
    (/local/i.test(identifier) ? 2 : 0) +
    (quality === 'Enhanced' ? 3 : 0) +
    MARKS.reduce((sum, [pattern, points]) => sum + (pattern.test(words) ? points : 0), 0)
  );
}

export async function findVoice(lang: CaptionLang): Promise<FoundVoice> {
  try {
    const voices = await speech.listVoices();
    if (!voices) return { isMissing: false };
    const target = normalised(localeOf(lang));
    const candidates = voices.filter(({ language }) => normalised(language).startsWith(target.slice(0, 2)));
    // The first one wins where several are as good.
    const best = maxBy(candidates, (voice) => scoreOf(voice, target));
    return best ? { isMissing: false, identifier: best.identifier } : { isMissing: true };
  } catch {
    // The phone may still be able to speak.
    return { isMissing: false };
  }
}
