/**
 * Turns HTML into plain text in passes whose order matters. Script and style blocks go first,
 * content included, then the other tags become line breaks, bullets or nothing. Entities are
 * decoded only after that, so `&lt;b&gt;` ends up as a visible `<b>` and is not removed as a tag.
 */
const MAX_CODE_POINT = 0x10ffff;

/**
 * The last rule deletes whatever tag is left, so the rules that leave a break or bullet must run
 * before it.
 */
const TAG_RULES: [tag: RegExp, replacement: string][] = [
  [/<\s*br\s*(?:\/\s*)?>/gi, '\n'],
  [/<\s*li\b[^>]*>/gi, '\n• '],
  [/<\s*\/\s*(?:p|div|h[1-6]|li|ul|ol|tr|table|blockquote|section)\s*>/gi, '\n'],
  [/<[^>]+>/g, ''],
];

const ENTITIES: Record<string, string> = { nbsp: ' ', lt: '<', gt: '>', quot: '"', apos: "'" };

/** No tag starts after the last ">". Leaving that tail out keeps a flood of unclosed tags from being rescanned. */
function withinTags(html: string, change: (head: string) => string): string {
  const end = html.lastIndexOf('>') + 1;
  return change(html.slice(0, end)) + html.slice(end);
}

function dropScriptsAndStyles(html: string): string {
  // Once a search finds no closing tag, later ones cannot either, so each name fails at most once.
  const neverClosed = new Set<string>();
  let kept = '';
  let position = 0;
  for (const { 0: tag, 1: written = '', index } of html.matchAll(/<\s*(script|style)\b[^>]*>/gi)) {
    const name = written.toLowerCase();
    // An index below `position` lies inside a block already dropped.
    if (index < position || neverClosed.has(name)) continue;
    const closing = new RegExp(`<\\s*/\\s*${name}\\s*>`, 'gi');
    closing.lastIndex = index + tag.length;
    if (closing.test(html)) {
      kept += html.slice(position, index);
      position = closing.lastIndex;
    } else neverClosed.add(name);
  }
  return kept + html.slice(position);
}

/**
 * `String.fromCodePoint` throws above the maximum, so 1114112, one too many, becomes empty text.
 */
const characterOf = (code: number) => (code <= MAX_CODE_POINT ? String.fromCodePoint(code) : '');

/**
 * `&amp;` comes last so that `&amp;lt;` gives `&lt;` and is not decoded twice.
 */
const decodeEntities = (text: string) =>
  text
    .replace(/&(nbsp|lt|gt|quot|apos);/gi, (entity, name: string) => ENTITIES[name.toLowerCase()] ?? entity)
    .replace(/&#(\d+);/g, (_, digits: string) => characterOf(Number(digits)))
    .replace(/&#x([\da-f]+);/gi, (_, digits: string) => characterOf(Number.parseInt(digits, 16)))
    .replace(/&amp;/gi, '&');

/** A seller's HTML as plain text with line breaks and bullets. */
export function cleanText(html: string | number | null | undefined): string {
  const withoutTags = TAG_RULES.reduce(
    (text, [tag, replacement]) => withinTags(text, (head) => head.replace(tag, replacement)),
    withinTags(String(html ?? ''), dropScriptsAndStyles),
  );
  return decodeEntities(withoutTags)
    .replace(/[ \t]{2,}/g, ' ')
    .replace(/[ \t]?\n[ \t]?/g, '\n')
    .replace(/\n{3,}/g, '\n\n')
    .trim();
}
