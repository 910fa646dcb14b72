// Hermes takes up to a few milliseconds to make a formatter or a collator, and makes one for each `toLocaleString` and
// each `localeCompare`. One that is kept answers in a thousandth of that.
const kept = new Map<string, unknown>();

type Locale = string | undefined;

function keep<Kept, Options>(
  Tool: new (locale: Locale, options?: Options) => Kept,
  locale: Locale,
  options?: Options,
  zone?: number,
): Kept {
  const key = JSON.stringify([Tool.name, locale, options, zone]);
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
  // The member may travel while the app stays open.
  return keep(Intl.DateTimeFormat, locale, options, new Date().getTimezoneOffset()).format(date);
}

export const writeNumber = (value: number, locale: Locale, options?: Intl.NumberFormatOptions): string =>
  keep(Intl.NumberFormat, locale, options).format(value);

/** Compares two texts for a sort, as the dictionaries of a language do; of the phone's without one. */
export const alphabetical = (locale?: string) => keep(Intl.Collator, locale).compare;
