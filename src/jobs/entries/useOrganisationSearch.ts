import { CorvIn } from '@/jobs/client/CorvIn';
import type { OrganisationKind } from '@/jobs/client/CorvInCompany';
import { useFound } from '@/lib/useFound';

import { normName } from './normName';

const PAUSE_MS = 300;
const MIN_LENGTH = 2;
const LIMIT = 8;

/** The pages that a typed name finds. A failed search finds none, so that a page can still be made. */
export function useOrganisationSearch(name: string, kind?: OrganisationKind) {
  const term = name.trim();
  const search = useFound(term.length < MIN_LENGTH ? null : term, PAUSE_MS, (signal) =>
    CorvIn.searchCompanies(term, undefined, LIMIT, kind, signal).catch(() => []),
  );
  const { found = [], foundFor, loading, retry } = search;
  /** No page has the name. Known only once exactly that name has been searched for. */
  const isNew = foundFor === name && found.every((page) => normName(page.name) !== normName(name));
  return { found, isNew, searching: loading, searchAgain: retry };
}
