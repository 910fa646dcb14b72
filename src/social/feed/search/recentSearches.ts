/*
 * Keeps a short list of search terms on the phone. Adding and removing go through change, which
 * tidies the list, stores it and returns what to show.
 */
import { compact } from 'es-toolkit';

import { quietly } from '@/core/storage/quietStorage';
import { storedRecord } from '@/core/storage/storedRecord';
import { readId, readList } from '@/lib/read';

const MAX_ENTRIES = 12;

const normalize = (term: string) => term.replace(/\s+/g, ' ').trim();
/**
 * '  red   shoes ' becomes 'red shoes' and blank terms drop out before the cut, so they take up
 * none of the 12 places.
 */
const tidy = (terms: string[]) => compact(terms.map(normalize)).slice(0, MAX_ENTRIES);
const without = (terms: string[], term: string) =>
  terms.filter((other) => other.toLowerCase() !== normalize(term).toLowerCase());

/** Newest first. They belong to the phone, not to the account. */
const stored = storedRecord('fennik:recentSearches:v1', (json) => tidy(readList(json, readId)));

/** The changed list is shown even when it cannot be stored. */
async function change(edit: (terms: string[]) => string[]): Promise<string[]> {
  const saved = await quietly('saving the recent searches', () =>
    stored.update((terms = []) => tidy(edit(terms))),
  );
  // The edit runs again here on a list read anew, so it must have no side effects.
  return saved ?? tidy(edit(await loadRecentSearches()));
}

export const loadRecentSearches = () => stored.readOr<string[]>([]);
/**
 * Adding 'Cats' to a list with 'cats' drops the old entry and puts the new spelling first.
 */
export const addRecentSearch = (term: string) => change((terms) => [term, ...without(terms, term)]);
export const removeRecentSearch = (term: string) => change((terms) => without(terms, term));

export async function clearRecentSearches(): Promise<string[]> {
  await quietly('clearing the recent searches', stored.remove);
  return [];
}
