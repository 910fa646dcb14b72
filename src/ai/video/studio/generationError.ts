import { aiVideoError } from '@/ai/video/aiVideoError';
import type { aiVideoStrings } from '@/ai/video/aiVideoStrings';
import { codeOf, readFailure } from '@/core/http/readFailure';
import { AlreadyMadeError } from '@/core/sending/AlreadyMadeError';
import type { StringsOf } from '@/i18n/definePack';
import { readRecord, readText } from '@/lib/read';

import { UPLOAD_FAILED } from './uploadSource';

const UNVERIFIED_EMAIL = /NOT_VERIFY_EMAIL|EMAIL_NOT_VERIFIED/i;

/** What the studio says when no video was ordered. The service names the input that it refused. */
export function generationError(error: unknown, strings: StringsOf<typeof aiVideoStrings>): string {
  if (error instanceof AlreadyMadeError) return error.message;
  const { status, body, serverMessage, message } = readFailure(error);
  const code = codeOf(error);
  const field = readText(readRecord(body.args).field) ?? '';
  const isBadInput = code.includes('AIV_BAD_INPUT');
  const words = [code, serverMessage, message, body.code, body.message, body.error, body.detail];

  if (UNVERIFIED_EMAIL.test(words.map(String).join(' '))) return strings.aivErrEmailNotVerified;
  if (code.includes('AIV_PROMPT_BLOCKED') && field === 'voiceText') return strings.aivVoiceBlocked;
  if (isBadInput && field.startsWith('voice')) return strings.aivVoiceBad;
  if (isBadInput && field === 'musicTrackId') return strings.aivErrMusic;
  if (code === UPLOAD_FAILED) return status ? strings.aivErrUploadMedia : strings.aivErrUpload;
  return code.startsWith('AIV_') || status ? aiVideoError(error, strings) : strings.aivErrUpload;
}
