import { matcherFor } from '@/lib/matcherFor';

import type { HelpCategory } from './HelpCategory';

const MIN_SEARCH_LENGTH = 2;

/** The questions that hold the text, in themselves or in their answer. `undefined` while it is too short to search for. */
export function searchHelp(categories: readonly HelpCategory[], text: string) {
  if (text.trim().length < MIN_SEARCH_LENGTH) return undefined;
  const fits = matcherFor(text);

  return categories.flatMap((category) =>
    category.items.filter(({ q, a }) => fits(q, a)).map((item) => ({ category, item })),
  );
}
