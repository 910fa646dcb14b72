import { CorvIn } from '@/jobs/client/CorvIn';
import type { CorvInCompany, OrganisationKind } from '@/jobs/client/CorvInCompany';
import { useFound } from '@/lib/useFound';

import { normName } from './normName';

const PAUSE_MS = 300;
const MIN_LENGTH = 2;
const LIMIT = 8;
/** Enough to reach the page whose name many others hold too. */
const WIDE_LIMIT = 100;

/** The pages that a typed name finds. A failed search finds none until it is repeated, so that a page can still be made. */
export function useOrganisationSearch(name: string, kind?: OrganisationKind) {
  const term = name.trim();
  const find = (limit: number, signal?: AbortSignal) =>
    CorvIn.searchCompanies(term, undefined, limit, kind, signal);
  const search = useFound(term.length < MIN_LENGTH ? null : term, PAUSE_MS, (signal) => find(LIMIT, signal));
  const { found = [], foundFor, error, loading, retry } = search;
  const hasName = (page: CorvInCompany) => normName(page.name) === normName(name);

  const isUnknown = error !== undefined && foundFor !== name;
  return {
    found: isUnknown ? [] : found,
    /** No page has the name, as far as is known once exactly that name has been searched for. */
    isNew: isUnknown || (foundFor === name && !found.some(hasName)),
    searching: loading,
    searchAgain: retry,
    /** The page that has the name all the same, after a search that failed or that found more than it shows. */
    findMissed: async () =>
      isUnknown || found.length >= LIMIT ? (await find(WIDE_LIMIT).catch(() => [])).find(hasName) : undefined,
  };
}
