import { readId } from '@/lib/read';

/** Services trim a text, and write a number or an id in their own way. */
const plain = (value: unknown) =>
  (readId(value) ?? '').normalize().trim().replaceAll(/\s+/g, ' ').toLowerCase();

/**
 * For the `isIt` of a maker: whether a record can have come of what was `sent`. Give it the few fields that tell two of
 * them apart, and that the service surely keeps. What the record lacks says nothing, since the rows of a list may be thin,
 * and neither does what is `undefined` in `sent`.
 */
export const mayHold = <Made extends object>(made: Made, sent: { [Name in keyof Made]?: unknown }): boolean =>
  Object.entries(sent).every(([name, value]) => {
    const held = plain(made[name as keyof Made]);
    return value === undefined || held === '' || held === plain(value);
  });
