/*
 * Lets members add, replace and remove the experiences and education on their own profile. One
 * reader for each kind turns the request body into the full set of editable fields, and both
 * creating and updating use it, so the same checks hold for both. Entries are looked up under the
 * caller's id, which keeps other members' entries out of reach.
 */
import type { Fields } from '../../kit/fields.ts';
import { refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { getCompany } from './companies.ts';
import { getEntry, nextEntryId, profileOf } from './profiles.ts';

const DECLARED = { verifyStatus: 'declared' };
/**
 * Four digits, a dash and two digits: `2024-07` passes, `2024-7` does not.
 */
const MONTH = /^\d{4}-\d{2}$/;

/** The linked page's name holds; without one the typed name does. */
function organisationIn({ optional }: Fields, id: 'companyId' | 'schoolId', name: string) {
  // With a linked page the typed name is not read at all. With neither, the request is refused
  // with 400.
  const linked = optional.number(id);
  return {
    linked,
    name: linked ? getCompany(linked).name : (optional.text(name) ?? refuse(400, 'CIN_NAME_REQUIRED')),
  };
}

/**
 * A month that is left out passes through; one that is given must fit the pattern.
 */
function monthIn({ optional }: Fields, name: string) {
  const month = optional.text(name);
  return month && !MONTH.test(month) ? refuse(400, 'CIN_DATE_INVALID') : month;
}

/** A field that is left out is cleared. */
function experienceIn(body: Fields) {
  // Each key is in the result even when its value is missing. `Object.assign` copies such keys
  // too, and that is how an update clears a field.
  const { linked, name } = organisationIn(body, 'companyId', 'companyName');
  return {
    companyId: linked,
    companyName: name,
    companyCountry: body.optional.text('companyCountry'),
    title: body.text('title'),
    employmentType: body.optional.oneOf('employmentType', [
      'full_time',
      'part_time',
      'self_employed',
      'freelance',
      'contract',
      'internship',
      'apprenticeship',
      'seasonal',
    ]),
    current: body.optional.flag('current') ?? false,
    startDate: monthIn(body, 'startDate'),
    endDate: monthIn(body, 'endDate'),
    locationText: body.optional.text('locationText'),
    description: body.optional.text('description'),
  };
}

/**
 * Keeps to the same rule as `experienceIn`: all keys are present, so an update replaces the lot.
 * Here the period is given in years, as numbers.
 */
function educationIn(body: Fields) {
  const { linked, name } = organisationIn(body, 'schoolId', 'schoolName');
  return {
    schoolId: linked,
    schoolName: name,
    schoolCountry: body.optional.text('schoolCountry'),
    degree: body.optional.text('degree'),
    field: body.optional.text('field'),
    description: body.optional.text('description'),
    startYear: body.optional.number('startYear'),
    endYear: body.optional.number('endYear'),
  };
}

api.post('corvin/me/experiences', ({ me, body }) => {
  // The id is drawn before the body is read, so a refused body leaves a gap in the numbering.
  const entry = { id: nextEntryId(), ...experienceIn(body), ...DECLARED };
  // The newest entry goes to the front.
  profileOf(me.id).experiences.unshift(entry);
  return { data: entry };
});

// The entry is looked up first, so an unknown id is refused before the body is read. The stored
// object is changed in place and keeps its id and its place in the list.
api.put('corvin/me/experiences/:id', ({ me, params, body }) => ({
  data: Object.assign(getEntry(me.id, 'experience', params.id), experienceIn(body)),
}));

api.delete('corvin/me/experiences/:id', ({ me, params }) => {
  const profile = profileOf(me.id);
  const gone = getEntry(me.id, 'experience', params.id);
  // `getEntry` has already refused an unknown id. The new array must be set on the profile, since
  // `filter` leaves the old one as it was.
  profile.experiences = profile.experiences.filter((entry) => entry !== gone);
  return { data: { ok: true } };
});

api.post('corvin/me/education', ({ me, body }) => {
  const entry = { id: nextEntryId(), ...educationIn(body), ...DECLARED };
  profileOf(me.id).education.unshift(entry);
  return { data: entry };
});

api.put('corvin/me/education/:id', ({ me, params, body }) => ({
  data: Object.assign(getEntry(me.id, 'education', params.id), educationIn(body)),
}));

api.delete('corvin/me/education/:id', ({ me, params }) => {
  const profile = profileOf(me.id);
  const gone = getEntry(me.id, 'education', params.id);
  profile.education = profile.education.filter((entry) => entry !== gone);
  return { data: { ok: true } };
});
