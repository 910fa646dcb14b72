/*
 * Merges the bank's topic texts into one table per language and hands out a function that looks up
 * a key and fills its placeholders. The table is built once for each language and then reused. If
 * two topics share a key, the one spread later wins.
 */
import { memoize } from 'es-toolkit';

import { getLanguage, useLanguage } from '@/i18n/appLanguage';
import { fill, type PlaceholderValues } from '@/i18n/fill';
import type { Language } from '@/i18n/languages';
import { accountStrings } from '@/money/bank/texts/accountStrings';
import { BANK_ERRORS } from '@/money/bank/texts/BANK_ERRORS';
import { businessStrings } from '@/money/bank/texts/businessStrings';
import { CARD_DECLINE_REASONS } from '@/money/bank/texts/CARD_DECLINE_REASONS';
import { cardStrings } from '@/money/bank/texts/cardStrings';
import { loanStrings } from '@/money/bank/texts/loanStrings';
import { openingStrings } from '@/money/bank/texts/openingStrings';

/** The bank's texts are written by topic and read as one. */
const textsIn = memoize((language: Language) => ({
  ...BANK_ERRORS.in(language),
  ...openingStrings.in(language),
  ...accountStrings.in(language),
  ...businessStrings.in(language),
  ...loanStrings.in(language),
  ...cardStrings.in(language),
  ...CARD_DECLINE_REASONS.in(language),
}));

type BankTexts = ReturnType<typeof textsIn>;
/**
 * Taken from the merged table, so a key missing from the texts fails to compile.
 */
export type BankKey = keyof BankTexts;
export type Translate = (key: BankKey, values?: PlaceholderValues) => string;

/**
 * Each call returns a new function, so a `t` in a dependency list would count as changed on every
 * render.
 */
const translateBy =
  (texts: BankTexts): Translate =>
  (key, values) =>
    fill(texts[key], values);

/** Gives the bank's texts by key: `t('bqTariffMin', { amount })`. */
export const useT = () => translateBy(textsIn(useLanguage()));

/** For a toast or an alert. */
export const getT = () => translateBy(textsIn(getLanguage()));
