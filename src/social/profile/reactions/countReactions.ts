import { orderBy, uniq } from 'es-toolkit';

/** The most used first; equals keep the order in which they first occur. */
export function countReactions(people: readonly { reaction: string }[]) {
  const reactions = people.map(({ reaction }) => reaction);
  const counts = uniq(reactions).map((emoji) => ({
    emoji,
    count: reactions.filter((other) => other === emoji).length,
  }));
  return orderBy(counts, ['count'], ['desc']);
}
