/*
 * Turns a saved education entry into editable text and back into a request. typedEducation fills
 * the form, educationBody trims it and reads the years as numbers, and shownEducation lays the
 * linked page's details over that body so the profile can show it. A linked school travels as an
 * id; a typed one travels as a name with a country.
 */
import type { CorvInEducation } from '@/jobs/client/CorvInProfile';
import type { EducationForm } from '@/jobs/client/profileCalls';
import { readNumber } from '@/lib/read';

import { NO_ORGANISATION, type Organisation, organisationOf } from './Organisation';

export interface TypedEducation {
  school: Organisation;
  degree: string;
  field: string;
  startYear: string;
  endYear: string;
  description: string;
}

/**
 * A missing year becomes an empty text, not the word "undefined"; 2018 becomes "2018".
 */
export function typedEducation(entry?: CorvInEducation): TypedEducation {
  return {
    school: schoolOf(entry),
    degree: entry?.degree ?? '',
    field: entry?.field ?? '',
    startYear: String(entry?.startYear ?? ''),
    endYear: String(entry?.endYear ?? ''),
    description: entry?.description ?? '',
  };
}

function schoolOf(entry?: CorvInEducation): Organisation {
  if (!entry) return NO_ORGANISATION;
  const { schoolId: id, schoolName: name, schoolLogo, schoolCountry, schoolVerified } = entry;
  // Without a page id just the name is kept, so the entry's schoolCountry does not reach the form;
  // educationBody takes a country as its own argument.
  return id
    ? organisationOf({ id, name, logoUrl: schoolLogo, country: schoolCountry, verified: schoolVerified })
    : { text: name };
}

/** What is sent. An empty text is left out, and a typed school keeps its country. */
export function educationBody(typed: TypedEducation, country?: string): EducationForm {
  const { school } = typed;
  return {
    ...(school.linked
      ? { schoolId: school.linked.id }
      : { schoolName: school.text.trim(), schoolCountry: country }),
    degree: typed.degree.trim() || undefined,
    field: typed.field.trim() || undefined,
    startYear: readNumber(typed.startYear),
    endYear: readNumber(typed.endYear),
    description: typed.description.trim() || undefined,
  };
}

/** What was sent, as the profile shows it. */
export const shownEducation = (
  { school: { text, linked } }: TypedEducation,
  sent: EducationForm,
): Partial<CorvInEducation> => ({
  ...sent,
  schoolId: linked?.id,
  schoolName: linked?.name ?? text.trim(),
  schoolLogo: linked?.logoUrl,
  schoolCountry: linked ? linked.country : sent.schoolCountry,
  schoolVerified: linked?.verified,
});
