/*
 * Turns a failed AI video call into a text for the member. codeText looks the error up with the
 * table of codes below, and the generic text stands in when it finds none.
 */
import { codeText } from '@/core/http/codeText';
import type { StringsOf } from '@/i18n/definePack';

import type { aiVideoStrings } from './aiVideoStrings';

/**
 * AccessNotice shows three of these texts by their keys, without any error.
 */
const ERROR_KEYS = {
  AIV_DISABLED: 'aivErr_AIV_DISABLED',
  AIV_NOT_CONFIGURED: 'aivErr_AIV_NOT_CONFIGURED',
  AIV_NOT_ELIGIBLE: 'aivErr_AIV_NOT_ELIGIBLE',
  AIV_LIMIT: 'aivErr_AIV_LIMIT',
  AIV_PROMPT_BLOCKED: 'aivErr_AIV_PROMPT_BLOCKED',
  AIV_BAD_INPUT: 'aivErr_AIV_BAD_INPUT',
  AIV_PRODUCT_NOT_FOUND: 'aivErr_AIV_PRODUCT_NOT_FOUND',
  MUSIC_UNAVAILABLE: 'aivErr_MUSIC_UNAVAILABLE',
  SOURCE_TOO_SHORT: 'aivErr_SOURCE_TOO_SHORT',
} as const;

export const aiVideoError = (error: unknown, strings: StringsOf<typeof aiVideoStrings>) =>
  codeText(error, strings, ERROR_KEYS, 'within') ?? strings.aivErrGeneric;
