/*
 * Builds the help center's texts for a language code, from English and Italian pairs plus one pack
 * per further language. Both exported functions turn a pair into a string through textIn, which
 * picks the Italian half itself and hands other languages to helpT for a lookup keyed by the
 * English half. Gates are run on each getHelpCategories call, so its result reflects their state
 * at that moment and nothing is cached here.
 */
import { mapValues } from 'es-toolkit';

import { lookUp } from '@/i18n/lookUp';

import type { Gated, HelpCategory, TextPair } from './HelpCategory';
import { HELP_CONTENT, HELP_LABELS } from './helpContent';
import { HELP_AR } from './packs/HELP_AR';
import { HELP_ES } from './packs/HELP_ES';
import { HELP_FR } from './packs/HELP_FR';
import { HELP_HI } from './packs/HELP_HI';
import { HELP_RU } from './packs/HELP_RU';
import { HELP_ZH } from './packs/HELP_ZH';

/**
 * The keys are the codes callers pass as lang, and Chinese is filed under "cn", so "zh" would find
 * no pack. Italian needs none because its text sits in the pairs. The value type is a plain string
 * record, so the compiler does not report an entry that one pack lacks.
 */
export const HELP_PACKS = new Map<string, Record<string, string>>(
  Object.entries({ ar: HELP_AR, es: HELP_ES, fr: HELP_FR, hi: HELP_HI, ru: HELP_RU, cn: HELP_ZH }),
);

/**
 * English and unknown codes have no pack, so they look up in an empty object. The || rather than
 * ?? means an empty translation also falls back to English, not just a missing one.
 */
const helpT = (english: string, lang: string) => lookUp(HELP_PACKS.get(lang) ?? {}, english) || english;

/**
 * Curried so that the language is fixed once and the result can serve as a mapping callback. For
 * the pair ["Open", "Apri"], "it" gives "Apri", "es" gives "Abrir" from the pack, and "en" gives
 * "Open".
 */
const textIn =
  (lang: string) =>
  ([english, italian]: TextPair) =>
    lang === 'it' ? italian : helpT(english, lang);

/**
 * An entry without a gate is offered, and so is one whose gate returns null or undefined; false
 * hides it.
 */
const isOffered = ({ gate }: Gated) => gate?.() ?? true;

/**
 * Keeps the keys of HELP_LABELS and replaces each pair with its text. Gates play no part here,
 * unlike in getHelpCategories.
 */
export const helpUi = (lang: string) => mapValues(HELP_LABELS, textIn(lang));

/**
 * Categories and items come out in the order of HELP_CONTENT, as new objects that carry no gate.
 * The content itself is left unchanged, so another language can be built from it afterwards.
 */
export function getHelpCategories(lang: string): HelpCategory[] {
  const text = textIn(lang);
  // Filtering categories before mapping means that the item gates of a hidden category are not
  // run. A category whose items are all hidden still appears, with an empty items array. An item
  // without an action keeps undefined there; otherwise the action is copied before its label is
  // replaced, so the shared content keeps its pair.
  return HELP_CONTENT.filter(isOffered).map((category) => ({
    id: category.id,
    icon: category.icon,
    title: text(category.title),
    sub: text(category.sub),
    items: category.items.filter(isOffered).map(({ id, q, a, action }) => ({
      id,
      q: text(q),
      a: text(a),
      action: action && { ...action, label: text(action.label) },
    })),
  }));
}
