import { CorvIn } from '@/jobs/client/CorvIn';
import type { OrganisationKind } from '@/jobs/client/CorvInCompany';
import { useTypedSearch } from '@/jobs/kit/useTypedSearch';

import { normName } from './normName';

const TYPING = { pauseMs: 300, minLength: 2 };
const LIMIT = 8;

/** The pages that a typed name finds. A failed search finds none, so that a page can still be made. */
export function useOrganisationSearch(name: string, kind?: OrganisationKind) {
  const { answer, searching, retry } = useTypedSearch(
    name,
    (term, signal) => CorvIn.searchCompanies(term, undefined, LIMIT, kind, signal).catch(() => []),
    TYPING,
  );
  const found = answer?.found ?? [];
  /** No page has the name. Known only once exactly that name has been searched for. */
  const isNew = answer?.term === name && found.every((page) => normName(page.name) !== normName(name));
  return { found, isNew, searching, searchAgain: retry };
}
