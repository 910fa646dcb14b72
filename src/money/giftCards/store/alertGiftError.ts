import { readFailure } from '@/core/http/readFailure';
import { getPack } from '@/i18n/usePack';
import { giftStrings } from '@/money/giftCards/giftStrings';
import { showAlert } from '@/platform/alert';

/** The service's own words, which may be none. */
export const errorTextOf = (error: unknown) => readFailure(error).message;

export const alertGiftError = (error: unknown, fallback: string) =>
  showAlert({ title: getPack(giftStrings).giftCard, message: errorTextOf(error) || fallback });
