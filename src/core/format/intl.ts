import { appState } from '@/platform/appState';

// Hermes takes up to a few milliseconds to make a formatter or a collator, and makes one for each `toLocaleString` and
// each `localeCompare`. One that is kept answers in a thousandth of that.
const kept = new Map<string, unknown>();
// The member may have travelled or chosen another language meanwhile. By the clock of Hermes the phone stays in the time
// zone in which the app was started.
appState.subscribe(() => kept.clear());

type Locale = string | undefined;

function keep<Kept, Options>(
  Tool: new (locale: Locale, options?: Options) => Kept,
  locale: Locale,
  options?: Options,
): Kept {
  const key = JSON.stringify([Tool.name, locale, options]);
  const tool = (kept.get(key) as Kept | undefined) ?? new Tool(locale, options);
  kept.set(key, tool);
  return tool;
}

/** The day alone, unless `options` name other parts. What is no time reads "Invalid Date". */
export function writeDate(
  time: Date | string | number,
  locale: Locale,
  options?: Intl.DateTimeFormatOptions,
): string {
  const date = new Date(time);
  if (Number.isNaN(date.getTime())) return String(date);
  return keep(Intl.DateTimeFormat, locale, options).format(date);
}

const ARABIC_DIGIT = /[\u0660-\u0669]/;

/** Two figures in Arabic digits would change places on a line such as "500 – 900", so each is set apart. */
export function writeNumber(value: number, locale: Locale, options?: Intl.NumberFormatOptions): string {
  const text = keep(Intl.NumberFormat, locale, options).format(value);
  return ARABIC_DIGIT.test(text) ? `\u2068${text}\u2069` : text;
}

/** Compares two texts for a sort, as the dictionaries of a language do; of the phone's without one. */
export const alphabetical = (locale?: string) => keep(Intl.Collator, locale).compare;
