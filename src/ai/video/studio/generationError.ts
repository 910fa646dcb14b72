/*
 * Turns a failure into one sentence for the member by going from the most specific cause to the
 * most general. The order of the checks matters, since one error can fit several of them.
 */
import { isEmailUnverified } from '@/ai/kit/accountRefusal';
import { aiVideoError } from '@/ai/video/aiVideoError';
import type { aiVideoStrings } from '@/ai/video/aiVideoStrings';
import { codeOf, readFailure } from '@/core/http/readFailure';
import { AlreadyMadeError } from '@/core/sending/AlreadyMadeError';
import type { StringsOf } from '@/i18n/definePack';
import { readRecord, readText } from '@/lib/read';

import { UPLOAD_FAILED } from './uploadSource';

/** What the studio says when no video was ordered. The service names the input that it refused. */
export function generationError(error: unknown, strings: StringsOf<typeof aiVideoStrings>): string {
  if (error instanceof AlreadyMadeError) return error.message;
  const { status, body } = readFailure(error);
  const code = codeOf(error);
  // A missing field reads as an empty string, which matches none of the named inputs.
  const field = readText(readRecord(body.args).field) ?? '';
  const isBadInput = code.includes('AIV_BAD_INPUT');

  // Stands before the upload check: an upload refused for an unverified address also carries
  // `UPLOAD_FAILED` and would otherwise get the words for bad media.
  if (isEmailUnverified(error)) return strings.aivErrEmailNotVerified;
  if (code.includes('AIV_PROMPT_BLOCKED') && field === 'voiceText') return strings.aivVoiceBlocked;
  if (isBadInput && field.startsWith('voice')) return strings.aivVoiceBad;
  if (isBadInput && field === 'musicTrackId') return strings.aivErrMusic;
  // A status means that the server answered and refused the file, as with 413. Without one, no
  // answer came.
  if (code === UPLOAD_FAILED) return status ? strings.aivErrUploadMedia : strings.aivErrUpload;
  return code.startsWith('AIV_') || status ? aiVideoError(error, strings) : strings.aivErrUpload;
}
