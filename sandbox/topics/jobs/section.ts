/*
 * Keeps the section's switch and the version of its terms, and compares that version with the one
 * a member accepted last. Raising the version makes earlier acceptances stale without touching any
 * member's state.
 */
import { refuse } from '../../kit/refuse.ts';
import { api, control } from '../../kit/routes.ts';
import { createMemberState, createState } from '../../kit/state.ts';
import { getMember } from '../../world/members.ts';

const section = createState(() => ({ enabled: true, termsVersion: 1 }));

/**
 * Versions start at 1 and only go up, so 0 stands for a member who has accepted nothing.
 */
const acceptedTerms = createMemberState((memberId) => ({
  version: getMember(memberId).corvinBadge ? 1 : 0,
}));

export const hasAcceptedTerms = (memberId: number) =>
  acceptedTerms(memberId).version === section().termsVersion;

export function acceptTerms(memberId: number): void {
  acceptedTerms(memberId).version = section().termsVersion;
}

api.get('corvin/state', () => ({ data: { enabled: section().enabled } }));

api.get('corvin/terms', ({ me }) => ({
  data: { version: `v${section().termsVersion}`, accepted: hasAcceptedTerms(me.id) },
}));

api.post('corvin/terms', ({ me, body }) => {
  const version = `v${section().termsVersion}`;
  // A member who read v1 while the terms moved on to v2 gets a 409, and nothing is accepted
  // unread.
  if (body.text('version') !== version) refuse(409, 'CIN_TERMS_VERSION');
  acceptTerms(me.id);
  return { data: { version } };
});

control.post('corvin/section', ({ body }) => {
  section().enabled = body.flag('enabled');
});

/** New rules, which every member has to accept again. */
control.post('corvin/new-terms', () => {
  section().termsVersion += 1;
});
