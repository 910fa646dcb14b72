/*
 * Merges the texts of six topics into one flat pack per language, from which the type of the whole
 * section's strings is derived. The topics share one set of keys: where two use the same key, the
 * one spread later wins.
 */
import { definePack, type StringsOf } from '@/i18n/definePack';
import type { Language } from '@/i18n/languages';
import { claimTexts } from '@/jobs/company/claim/claimTexts';
import { companyTexts } from '@/jobs/company/companyTexts';
import { entryTexts } from '@/jobs/entries/entryTexts';
import { networkTexts } from '@/jobs/network/networkTexts';
import { profileTexts } from '@/jobs/profile/profileTexts';

import { sectionTexts } from './sectionTexts';

// Each topic keeps its own part of the pack, in all eight languages.
const textsIn = <Code extends Language>(code: Code) => ({
  ...sectionTexts[code],
  ...profileTexts[code],
  ...entryTexts[code],
  ...networkTexts[code],
  ...companyTexts[code],
  ...claimTexts[code],
});

export const corvinStrings = definePack({
  en: textsIn('en'),
  it: textsIn('it'),
  es: textsIn('es'),
  fr: textsIn('fr'),
  ru: textsIn('ru'),
  hi: textsIn('hi'),
  cn: textsIn('cn'),
  ar: textsIn('ar'),
});

/**
 * Derived from the pack, so a key added to a topic needs no second declaration here.
 */
export type CorvInStrings = StringsOf<typeof corvinStrings>;
