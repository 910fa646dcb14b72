/*
 * Turns gift card failures into text, either raw for callers that look for codes in it, or as an
 * alert in plain words.
 */
import { readFailure } from '@/core/http/readFailure';
import { plainWords } from '@/core/sending/plainWords';
import { getPack } from '@/i18n/usePack';
import { giftStrings } from '@/money/giftCards/giftStrings';
import { showAlert } from '@/platform/alert';

/** The service's own words, which may be none. */
export const errorTextOf = (error: unknown) => readFailure(error).message;

/**
 * Uses `getPack`, not the hook, so it can run in event handlers.
 */
export const alertGiftError = (error: unknown, sentence?: string) =>
  showAlert({ title: getPack(giftStrings).giftCard, message: plainWords(error, sentence) });
