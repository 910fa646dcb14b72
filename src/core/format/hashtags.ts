import { percentDecode } from '@/lib/splitUrl';

export const HASHTAG_RE = /#[\p{L}\p{M}\p{N}_]+/u;

/** Global, so it keeps a position: use it with `matchAll`, `match` or `replace`, never `test`. */
export const HASHTAG_PARSE_RE = new RegExp(HASHTAG_RE.source, 'gu');

/** A hashtag that is not inside the brackets of a hashtag markup; the tag is the first group. */
export const regexSymbol1 = /(?<!#\[[^\]]{0,50})#([\p{L}\p{M}\p{N}_]+)/u;

/**
 * A hashtag markup, with the tag and its id as groups.
 * @public No screen matches it at present.
 */
export const regexSymbol2 = /#\[([^\]]+)\]\(([^)]+)\)/;

/** The key under which hashtags are compared. */
export function normHashtag(tag?: string | number | null): string {
  const text = String(tag ?? '');
  return (percentDecode(text) ?? text).normalize('NFC').replace(/^#+/, '').trim().toLowerCase();
}
