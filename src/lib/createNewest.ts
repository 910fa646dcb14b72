import { createReplay } from './createReplay';
import { nextMoment } from './moments';

/**
 * Shows each answer unless a newer one has come. Where news come faster than answers, "the latest request wins" would
 * drop them all.
 */
export function createNewest<Answer>(show: (answer: Answer) => void) {
  let shownAt = 0;
  const underWay = new Set<ReturnType<typeof createReplay<Answer>>>();

  return {
    /** Gives the answer also where it comes too late to be shown. */
    async look(ask: () => Promise<Answer>): Promise<Answer> {
      const askedAt = nextMoment();
      const meanwhile = createReplay<Answer>();
      meanwhile.begin();
      underWay.add(meanwhile);
      const answer = meanwhile.end(await ask().finally(() => underWay.delete(meanwhile)));
      if (askedAt < shownAt) return answer;
      shownAt = askedAt;
      show(answer);
      return answer;
    },
    /** An event tells of a change, which the answers that are on their way do not know of. */
    hear: (change: (answer: Answer) => Answer) => underWay.forEach(({ add }) => add(change)),
    /** After a change that nobody can lay over an answer: those that are on their way are not shown. */
    dropOlder: () => void (shownAt = nextMoment()),
  };
}
