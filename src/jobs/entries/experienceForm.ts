/*
 * Holds an experience as the editor types it, checks it and turns it into a request.
 * typedExperience fills the form from an entry, or with blanks. experienceProblems yields a text
 * key per wrong field, and experienceBody trims the form into what is sent. shownExperience then
 * adds the linked page's details for the profile.
 */
import type { CorvInExperience, EmploymentType } from '@/jobs/client/CorvInProfile';
import type { ExperienceForm } from '@/jobs/client/profileCalls';

import { NO_ORGANISATION, type Organisation, organisationOf } from './Organisation';

/**
 * Four digits and a month from 01 to 12 with its zero, so "2023-9" and "2023-13" fail. The fixed
 * width lets months be compared as plain text.
 */
const MONTH = /^\d{4}-(0[1-9]|1[0-2])$/;

export interface TypedExperience {
  company: Organisation;
  title: string;
  employmentType?: EmploymentType;
  current: boolean;
  startDate: string;
  endDate: string;
  locationText: string;
  description: string;
}

export function typedExperience(entry?: CorvInExperience): TypedExperience {
  return {
    company: companyOf(entry),
    title: entry?.title ?? '',
    employmentType: entry?.employmentType,
    current: entry?.current ?? false,
    startDate: entry?.startDate ?? '',
    endDate: entry?.endDate ?? '',
    locationText: entry?.locationText ?? '',
    description: entry?.description ?? '',
  };
}

function companyOf(entry?: CorvInExperience): Organisation {
  if (!entry) return NO_ORGANISATION;
  const { companyId: id, companyName: name, companyLogo, companyCountry, companyVerified } = entry;
  return id
    ? organisationOf({
        id,
        name,
        logoUrl: companyLogo,
        country: companyCountry,
        verified: companyVerified,
      })
    : { text: name };
}

/**
 * An empty month is no problem, as both months are optional.
 */
const monthProblem = (text: string) => (!text.trim() || MONTH.test(text.trim()) ? undefined : 'dateFormat');

/**
 * A malformed end is reported before its order is looked at. The order counts just when the start
 * is well formed too: with "2023-9" and "2023-08" the start is reported, and the end is not called
 * early.
 */
function endProblem({ current, startDate, endDate }: TypedExperience) {
  if (current) return undefined;
  const isEarly = endDate.trim() !== '' && endDate.trim() < startDate.trim();
  return monthProblem(endDate) ?? (isEarly && !monthProblem(startDate) ? 'endBeforeStart' : undefined);
}

/** For each field that is wrong, the key of the text that says so. */
export const experienceProblems = (typed: TypedExperience) =>
  ({
    company: typed.company.linked || typed.company.text.trim() ? undefined : 'enterCompany',
    title: typed.title.trim() ? undefined : 'enterRole',
    startDate: monthProblem(typed.startDate),
    endDate: endProblem(typed),
  }) as const;

/** What is sent. An empty text is left out, and a typed company keeps its country. */
export function experienceBody(typed: TypedExperience, country?: string): ExperienceForm {
  // A linked company is sent by id alone. While current is true the end is dropped, even if text
  // is still in the field.
  const { company, current } = typed;
  return {
    ...(company.linked
      ? { companyId: company.linked.id }
      : { companyName: company.text.trim(), companyCountry: country }),
    title: typed.title.trim(),
    employmentType: typed.employmentType,
    current,
    startDate: typed.startDate.trim() || undefined,
    endDate: (!current && typed.endDate.trim()) || undefined,
    locationText: typed.locationText.trim() || undefined,
    description: typed.description.trim() || undefined,
  };
}

/** What was sent, as the profile shows it. */
export const shownExperience = (
  { company: { text, linked } }: TypedExperience,
  sent: ExperienceForm,
): Partial<CorvInExperience> => ({
  ...sent,
  companyId: linked?.id,
  companyName: linked?.name ?? text.trim(),
  companyLogo: linked?.logoUrl,
  companyCountry: linked ? linked.country : sent.companyCountry,
  companyVerified: linked?.verified,
});
