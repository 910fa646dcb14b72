/*
 * Gives components the section's strings in the current language and, for a school's page, swaps
 * some company texts for school ones. The swap keeps the company keys, so a component reads
 * coTitle in either case and gets the text of scTitle on a school's page.
 */
import { lookUp } from '@/i18n/lookUp';
import { usePack } from '@/i18n/usePack';
import type { OrganisationKind } from '@/jobs/client/CorvInCompany';

import { corvinStrings, type CorvInStrings } from './corvinStrings';

export const useCorvInStrings = () => usePack(corvinStrings);

/** What a school's page says in the place of a company's texts. */
const SCHOOL_KEYS = {
  coCreateSub: 'scCreateSub',
  coUnlink: 'scUnlink',
  coLinkedHint: 'scLinkedHint',
  coTitle: 'scTitle',
  coNotFound: 'scNotFound',
  coAutoNote: 'scAutoNote',
  coIndustry: 'scType',
  coPeople: 'scPeople',
  coNoPeople: 'scNoPeople',
  coEditTitle: 'scEditTitle',
  coSaved: 'scSaved',
  coSourceOwner: 'scSourceOwner',
  claimBtn: 'scClaimBtn',
  claimTitle: 'scClaimTitle',
  claimIntro: 'scClaimIntro',
  claimEmail: 'scClaimEmail',
  claimEmailPh: 'scClaimEmailPh',
  claimDocsSub: 'scClaimDocsSub',
  docRegistry: 'scDocRegistry',
  CIN_COMPANY_NOT_FOUND: 'CIN_SCHOOL_NOT_FOUND',
};

export function stringsForKind(strings: CorvInStrings, kind?: OrganisationKind): CorvInStrings {
  if (kind !== 'school') return strings;
  // Each pair keeps the company key and takes the school text. They are spread last below, since
  // the company texts would win otherwise.
  const ofSchools = Object.entries(SCHOOL_KEYS).map(([key, schoolKey]) => [key, lookUp(strings, schoolKey)]);
  return { ...strings, ...Object.fromEntries(ofSchools) };
}
