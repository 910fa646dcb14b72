export type Trigger = '@' | '#';

/** A picked member or hashtag, kept in a text as "@[name](id)" or "#[name](id)". */
export interface Tag {
  trigger: Trigger;
  name: string;
  id: string;
}

/** A run of a text: `source` is how it is stored, `text` how it reads. */
export interface MarkupRun {
  source: string;
  text: string;
  tag?: Tag;
}

const MARKUP = /([@#]\[[^\]]+\]\([^)]+\))/;

function readTag(source: string): MarkupRun {
  const trigger = source.startsWith('@') ? '@' : '#';
  const nameEnd = source.indexOf('](');
  const name = source.slice(2, nameEnd);
  return { source, text: trigger + name, tag: { trigger, name, id: source.slice(nameEnd + 2, -1) } };
}

export function splitMarkup(markup: string): MarkupRun[] {
  // The pattern's one group puts every match at an odd place.
  return markup
    .split(MARKUP)
    .map((source, place) => (place % 2 === 1 ? readTag(source) : { source, text: source }))
    .filter((run) => run.source !== '');
}

/** The markup of a tag. Brackets in a name would end it early, so they are left out. */
export function writeTag({ trigger, name, id }: Tag): string {
  return `${trigger}[${name.replace(/[[\]]/g, '')}](${id})`;
}
