import type { Pack } from '@/i18n/definePack';
import { PLACEHOLDER } from '@/i18n/fill';
import type { Language } from '@/i18n/languages';

export interface Gaps {
  missing: string[];
  otherPlaceholders: string[];
}

const placeholdersOf = (text: string) => [...new Set(text.match(PLACEHOLDER))].sort().join();

/** The keys of a pack that a language lacks, and those whose placeholders differ from the English. */
export function findGaps(pack: Pack, language: Language): Gaps {
  const gaps: Gaps = { missing: [], otherPlaceholders: [] };
  for (const [key, english] of Object.entries(pack.tables.en)) {
    const text = pack.tables[language]?.[key];
    if (!text?.trim()) {
      if (!pack.limited) gaps.missing.push(key);
    } else if (placeholdersOf(text) !== placeholdersOf(english)) {
      gaps.otherPlaceholders.push(key);
    }
  }
  return gaps;
}
