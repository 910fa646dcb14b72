import { HASHTAG_PARSE_RE } from '@/core/format/hashtags';
import { LINK } from '@/core/links/getURLFromString';

import { splitMarkup } from './splitMarkup';

export type RichRun =
  | { kind: 'plain'; text: string }
  | { kind: 'mention'; text: string; id: string }
  | { kind: 'hashtag'; text: string; name: string }
  | { kind: 'link'; text: string; url: string };

// One pattern for both, so that the "#fragment" of a link is no hashtag.
const LINK_OR_HASHTAG = new RegExp(`(${LINK.source}|${HASHTAG_PARSE_RE.source})`, 'iu');
const USER_ID = /^\d+$/;

function readMatch(text: string): RichRun {
  if (text.startsWith('#')) return { kind: 'hashtag', text, name: text.slice(1) };
  return { kind: 'link', text, url: /^www\./i.test(text) ? `https://${text}` : text };
}

function parseTyped(typed: string): RichRun[] {
  return typed
    .split(LINK_OR_HASHTAG)
    .map((text, place): RichRun => (place % 2 === 1 ? readMatch(text) : { kind: 'plain', text }))
    .filter((run) => run.text !== '');
}

/** Cuts what a member wrote into plain text, mentions, hashtags and links. */
export function parseRichText(markup: string): RichRun[] {
  return splitMarkup(markup).flatMap(({ text, tag }): RichRun[] => {
    if (!tag) return parseTyped(text);
    if (tag.trigger === '#') return [{ kind: 'hashtag', text, name: tag.name }];
    // Anyone can type markup, and the id ends up in a request.
    return [USER_ID.test(tag.id) ? { kind: 'mention', text, id: tag.id } : { kind: 'plain', text }];
  });
}
