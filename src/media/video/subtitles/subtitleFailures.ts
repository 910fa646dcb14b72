/*
 * Chooses the text for a failed or refused transcription by its code, with a general one for codes
 * that it does not know.
 */
import type { StringsOf } from '@/i18n/definePack';

import type { subtitleStrings } from './subtitleStrings';

type Strings = StringsOf<typeof subtitleStrings>;

const NO_SPEECH_CODES = new Set(['NO_AUDIO', 'NO_ORIGINAL_AUDIO', 'NO_SPEECH']);

/** Why a transcription ended without subtitles. */
export function failText(strings: Strings, code = ''): string {
  if (code === 'TOO_LONG') return strings.subErrTooLong;
  return NO_SPEECH_CODES.has(code) ? strings.subErrNoSpeech : strings.subErrGeneric;
}

/** Why a transcription could not be started. */
export function refusalText(strings: Strings, code: string): string {
  // Found anywhere in the code, whereas `failText` needs an exact match, so text around the name
  // does not matter.
  if (code.includes('SUBTITLES_UNAVAILABLE')) return strings.subErrUnavailable;
  return code.includes('RATE_LIMIT') ? strings.subErrRate : strings.subErrGeneric;
}
