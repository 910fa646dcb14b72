import { onAccountChange } from './accountChange';

/** Accents, the marks of Arabic and Hindi that are often left out, apostrophes, and what has no width. */
const LEFT_OUT =
  /[\u0300-\u036F\u0610-\u061A\u064B-\u065F\u0670\u093C\uFE0E\uFE0F\u0640\u00AD\u200B-\u200F'\u2018\u2019\u02BC]/g;

/** Letters that are no other letter with an accent, and are typed as one all the same. */
const TYPED_AS: Readonly<Record<string, string>> = {
  Æ: 'AE',
  Œ: 'OE',
  Ø: 'O',
  Ł: 'L',
  Đ: 'D',
  ٱ: 'ا',
  ة: 'ه',
  ى: 'ي',
  ی: 'ي',
  ک: 'ك',
};
const RARE_LETTERS = new RegExp(`[${Object.keys(TYPED_AS).join('')}]`, 'g');

const fold = (text: string) =>
  text
    .normalize('NFKD')
    .replace(LEFT_OUT, '')
    // Capitals also join "ß" with "ss", and the dotless "ı" with "i".
    .toUpperCase()
    .replace(RARE_LETTERS, (letter) => TYPED_AS[letter] ?? letter)
    .replace(/[\s\u2010-\u2015-]+/g, ' ')
    .trim();

const MAX_KEPT = 30_000;
const kept = new Map<string, string>();
onAccountChange(() => kept.clear());

/** Every letter that is typed asks the same rows again. */
function foldOnce(text: string): string {
  const known = kept.get(text);
  if (known !== undefined) return known;
  if (kept.size >= MAX_KEPT) kept.clear();
  const folded = fold(text);
  kept.set(text, folded);
  return folded;
}

/**
 * For a search among rows that the phone has: whether one of a row's texts holds what was typed, whatever its capitals,
 * accents and blanks, and with or without the "@" of a name. A blank search fits every row.
 */
export function matcherFor(search: string): (...texts: readonly (string | null | undefined)[]) => boolean {
  const typed = search.trim().replace(/^@(?=.)/, '');
  if (typed === '') return () => true;
  // Of a lone accent nothing is left, and everything holds nothing.
  const wanted = foldOnce(typed) || typed;
  return (...texts) => texts.some((text) => text && foldOnce(text).includes(wanted));
}
