import type { HelpCategory } from './HelpCategory';

const MIN_SEARCH_LENGTH = 2;

/** The questions that hold the text, in themselves or in their answer. `undefined` while it is too short to search for. */
export function searchHelp(categories: readonly HelpCategory[], text: string) {
  const needle = text.trim().toLowerCase();
  if (needle.length < MIN_SEARCH_LENGTH) return undefined;

  return categories.flatMap((category) =>
    category.items
      .filter(({ q, a }) => q.toLowerCase().includes(needle) || a.toLowerCase().includes(needle))
      .map((item) => ({ category, item })),
  );
}
