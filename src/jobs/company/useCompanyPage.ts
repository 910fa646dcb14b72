/*
 * Loads what the company screen shows as three separate requests, each cached under a key with the
 * company's id. They are reloaded together when the member returns to the screen, while takePage
 * and takeClaim put in an answer that is already at hand.
 */
import type { CompanyClaim } from '@/jobs/client/CompanyClaim';
import { CorvIn } from '@/jobs/client/CorvIn';
import type { CorvInCompany } from '@/jobs/client/CorvInCompany';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { usePagedList } from '@/lib/usePagedList';
import { useIsWatched } from '@/navigation/useIsWatched';

/** A company's page, the people who work there, and the member's claim of it. */
export function useCompanyPage(companyId: string) {
  const page = useLoad(['corvin-company', companyId], () => CorvIn.company(companyId));
  // The people come in one answer, so the list is a single page and never asks for more.
  const people = usePagedList(['corvin-company-people', companyId], async () => ({
    items: await CorvIn.companyPeople(companyId),
    hasMore: false,
  }));
  const claim = useLoad(['corvin-claim', companyId], () => CorvIn.myClaim(companyId));
  const reload = () => Promise.all([page.reload(), people.reload(), claim.reload()]);
  useOnReturn(useIsWatched(), reload);

  return {
    page,
    people,
    claim,
    reload,
    // Replaces the loaded page with the saved one, so a change shows without another request.
    takePage: (saved: CorvInCompany) => page.update(() => saved),
    takeClaim: (next: CompanyClaim | null) => claim.update(() => next),
  };
}

export type CompanyPage = ReturnType<typeof useCompanyPage>;
