/*
 * Keeps each member's birth date and gender, both null until given, and lets the member read or
 * replace them.
 */
import type { AdDemographics } from '@/ads/manager/DemographicsApi';

import { refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { createMemberState } from '../../kit/state.ts';

const GENDERS = ['female', 'male', 'other'] as const;

const demographics = createMemberState((): AdDemographics => ({ birthDate: null, gender: null }));

api.get('user/me/demographics', ({ me }) => ({ data: demographics(me.id) }));

api.put('user/me/demographics', ({ me, body }) => {
  const birthDate = body.optional.text('birthDate') ?? null;
  const gender = body.optional.text('gender') ?? null;
  if (birthDate && !Date.parse(birthDate)) refuse(400, 'INVALID_BIRTH_DATE');
  // Searching the list narrows free text to one of the permitted values for the type.
  const known = GENDERS.find((name) => name === gender);
  if (gender && !known) refuse(400, 'INVALID_GENDER');
  // Both fields are overwritten, so one that is left out becomes null again.
  return { data: Object.assign(demographics(me.id), { birthDate, gender: known ?? null }) };
});
