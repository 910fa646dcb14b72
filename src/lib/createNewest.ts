import { nextMoment } from './moments';

/**
 * Shows each answer unless a newer one has come. Where news come faster than answers, "the latest request wins" would
 * drop them all.
 */
export function createNewest() {
  let shownAt = 0;

  return async <Answer>(look: () => Promise<Answer>, show: (answer: Answer) => void) => {
    const askedAt = nextMoment();
    const answer = await look();
    if (askedAt < shownAt) return;
    shownAt = askedAt;
    show(answer);
  };
}
