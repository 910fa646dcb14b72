import { cutText } from '@/lib/cutText';

const MENTION = /@\[([^\]]+)\]\((\d+)\)/g;
const ANY_MARKUP = /([@#])\[([^\]]+)\]\([^)]+\)/g;

/** The first `max` code units, lengthened to the end of a mention or hashtag that the cut would split. */
export function cutKeepingMarkup(text = '', max = 100): string {
  const split = [...text.matchAll(ANY_MARKUP)].find(
    ({ index, 0: markup }) => index < max && index + markup.length > max,
  );
  return split ? text.slice(0, split.index + split[0].length) : cutText(text, max);
}

export const plainMentions = (text?: string | null): string => (text ?? '').replace(MENTION, '@$1');

/** Mentions and hashtags as they read. */
export const plainText = (text?: string | null): string => (text ?? '').replace(ANY_MARKUP, '$1$2');

export function mentionIdsOf(text?: string | null): string[] {
  return [...new Set([...(text ?? '').matchAll(MENTION)].flatMap(([, , id]) => id ?? []))];
}
