/*
 * Looks up the texts of the two seasonal packs and fills in their placeholders. Both packs go
 * through `format`: the hooks bind it to the table that `usePack` gives, while `hwText` takes a
 * language instead and needs no hook.
 */
import { fill, type PlaceholderValues } from '@/i18n/fill';
import { lookUp } from '@/i18n/lookUp';
import { usePack } from '@/i18n/usePack';

import { blackFridayStrings } from './blackFridayStrings';
import { halloweenStrings } from './halloweenStrings';

type Table = Readonly<Record<string, string>>;

/** A key of the pack, or one made from a status that the server sent. */
type KeyOf<Strings> = (keyof Strings & string) | `st_${string}`;

export type HalloweenKey = KeyOf<typeof halloweenStrings.tables.en>;
export type BlackFridayKey = KeyOf<typeof blackFridayStrings.tables.en>;

function format(table: Table, key: string, values?: PlaceholderValues): string {
  // A key without a text is returned as itself, for example an `st_` key made from a status that
  // the pack does not list.
  return fill(lookUp(table, key) ?? key, values);
}

export function hwText(language: string | undefined, key: HalloweenKey): string {
  return format(halloweenStrings.in(language), key);
}

export function useHalloweenStrings() {
  const table = usePack(halloweenStrings);
  return (key: HalloweenKey, values?: PlaceholderValues) => format(table, key, values);
}

export const bfDict = blackFridayStrings.in;
/**
 * The same function as `format`, with the key narrowed so that a Halloween-only key does not
 * compile.
 */
export const bfFormat: (table: Table, key: BlackFridayKey, values?: PlaceholderValues) => string = format;

export function useBlackFridayStrings() {
  const table = usePack(blackFridayStrings);
  return (key: BlackFridayKey, values?: PlaceholderValues) => bfFormat(table, key, values);
}

const isBlackFridayKey = (key: string): key is BlackFridayKey =>
  Object.hasOwn(blackFridayStrings.tables.en, key);

/** The key of the text that explains a refusal with this server code. */
export function bfErrorKey(code?: string | null): BlackFridayKey {
  // A missing code gives `err_`. Whatever the English table lacks becomes `errGeneric`.
  const key = `err_${code ?? ''}`;
  return isBlackFridayKey(key) ? key : 'errGeneric';
}
