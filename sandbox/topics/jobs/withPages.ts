/*
 * Joins profile entries to the pages of their organisations at reading time, so a renamed company
 * shows its new name without a change to the stored entries.
 */
import { getCompany } from './companies.ts';
import type { StoredProfile } from './profiles.ts';

function pageOf(id: number | undefined) {
  // Without a page the result is undefined, and spreading that adds nothing: the entry keeps the
  // name the member typed. With one, the page's values come last and win.
  if (!id) return undefined;
  const { name, logoUrl, country, verified } = getCompany(id);
  return { name, logoUrl, country, verified };
}

/** The entries with what their organisations' pages say now. */
export const withPages = ({ experiences, education }: Pick<StoredProfile, 'experiences' | 'education'>) => ({
  experiences: experiences.map((entry) => {
    const page = pageOf(entry.companyId);
    return {
      ...entry,
      ...(page && {
        companyName: page.name,
        companyLogo: page.logoUrl,
        companyCountry: page.country,
        companyVerified: page.verified,
      }),
    };
  }),
  education: education.map((entry) => {
    const page = pageOf(entry.schoolId);
    return {
      ...entry,
      ...(page && {
        schoolName: page.name,
        schoolLogo: page.logoUrl,
        schoolCountry: page.country,
        schoolVerified: page.verified,
      }),
    };
  }),
});
