/*
 * Gives members their own profile to read and edit, with its skills, its viewers and the switch
 * that turns it on or off. That switch is the badge on the member, from which the profile derives
 * `active`, so turning it off keeps all stored facts. The other changes are written straight to
 * the object from `profileOf`.
 */
import { refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { ago } from '../../kit/time.ts';
import { personRow } from './personRow.ts';
import { nextEntryId, profileOf } from './profiles.ts';
import { acceptTerms, hasAcceptedTerms } from './section.ts';
import { withPages } from './withPages.ts';

const LONGEST_SKILL = 80;

api.get('corvin/me', ({ me }) => {
  // The viewers have a route of their own, and of the file only the name and size are sent, not
  // the bytes.
  const { views: _views, cvFile, ...profile } = profileOf(me.id);
  return {
    data: { ...profile, ...withPages(profile), cvFile: cvFile && { name: cvFile.name, size: cvFile.size } },
  };
});

api.post('corvin/me/activate', ({ me, body }) => {
  // Recorded before the check below, so that one request can both accept the terms and activate.
  if (body.optional.flag('acceptTerms')) acceptTerms(me.id);
  if (!hasAcceptedTerms(me.id)) refuse(403, 'CIN_TERMS_REQUIRED');
  me.corvinBadge = 'pro';
  return { data: { active: true } };
});

api.post('corvin/me/deactivate', ({ me }) => {
  delete me.corvinBadge;
  return { data: { active: false } };
});

/** Replaces the facts, so that one that is left out is cleared. */
api.put('corvin/me', ({ me, body: { optional } }) => {
  // Only the keys named here are replaced. Skills, entries and the file stay as they are.
  Object.assign(profileOf(me.id), {
    headline: optional.text('headline') ?? '',
    about: optional.text('about') ?? '',
    industry: optional.text('industry') ?? '',
    locationText: optional.text('locationText') ?? '',
    openToWork: optional.flag('openToWork') ?? false,
    openToWorkRoles: optional.text('openToWorkRoles') ?? '',
  });
  return { data: { ok: true } };
});

api.post('corvin/me/skills', ({ me, body }) => {
  const { skills } = profileOf(me.id);
  // Trimmed and cut to 80 characters first, so the search for duplicates sees the name as it would
  // be stored. It ignores case: "figma" is refused beside "Figma".
  const name = body.text('name').trim().slice(0, LONGEST_SKILL);
  if (skills.some((skill) => skill.name.toLowerCase() === name.toLowerCase())) refuse(409, 'CIN_SKILL_KNOWN');
  skills.push({ id: nextEntryId(), name });
  return { data: skills };
});

api.delete('corvin/me/skills/:id', ({ me, params }) => {
  const profile = profileOf(me.id);
  // An unknown id removes nothing, and the list comes back unchanged.
  profile.skills = profile.skills.filter(({ id }) => id !== Number(params.id));
  return { data: profile.skills };
});

api.get('corvin/me/stats', ({ me }) => {
  // There is one view for each member, with the latest visit. Someone who came three times counts
  // once in both numbers.
  const { views } = profileOf(me.id);
  const lastWeek = ago({ days: 7 });
  return {
    data: { profileViews: views.length, viewsThisWeek: views.filter(({ at }) => at > lastWeek).length },
  };
});

api.get('corvin/me/viewers', ({ me }) => ({
  data: { viewers: profileOf(me.id).views.map(({ memberId }) => personRow(memberId)) },
}));
