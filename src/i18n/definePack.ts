import { type Language, parseLanguage } from './languages';

type Table = Record<string, string>;

/** Some or all of the keys of an English table, in another language. */
export type Translation<English> = { [Key in keyof English]?: string };

type Tables<English> = { en: English } & {
  [Code in Exclude<Language, 'en'>]?: Translation<NoInfer<English>>;
};

interface PackOptions {
  /** The pack is meant to exist in the given languages only, so `npm run i18n` asks for no others. */
  limited?: boolean;
}

export interface Pack<English extends Table = Table> extends PackOptions {
  tables: Tables<English>;
  /** Always the same object for one language. An unknown language gets English. */
  in: (language: string | null | undefined) => Readonly<English>;
}

/** The texts that `usePack` and `getPack` give for a pack, to type a parameter or a key. */
export type StringsOf<Source> = Source extends Pack<infer English> ? Readonly<English> : never;

const isTranslated = (text: string | undefined) => Boolean(text?.trim());

function withEnglishFallback<English extends Table>(
  english: English,
  own: Translation<English> = {},
): English {
  const translated = Object.entries<string | undefined>(own).filter(([, text]) => isTranslated(text));
  return { ...english, ...Object.fromEntries(translated) };
}

/** Makes a string pack. The English table types the keys and fills every gap of the others. */
export function definePack<English extends Table>(
  tables: Tables<English>,
  options?: PackOptions,
): Pack<English> {
  const merged: Partial<Record<Language, English>> = { en: tables.en };
  return {
    ...options,
    tables,
    in(code) {
      const language = parseLanguage(code) ?? 'en';
      return (merged[language] ??= withEnglishFallback(tables.en, tables[language]));
    },
  };
}
