/*
 * Shows who invited a member and lets the member name an inviter once, within 30 days of joining.
 * Both routes answer through statusOf, so the reply to a successful change already shows the new
 * inviter and canSet as false.
 */
import { refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { findMember, getMember, type Member } from '../../world/members.ts';
import { levelsBelow, sponsors } from '../../world/sponsors.ts';

const WINDOW_MS = 30 * 24 * 3_600_000;

const closesAt = ({ createdAt }: Member) => Date.parse(createdAt) + WINDOW_MS;

function statusOf(me: Member) {
  const sponsorId = sponsors().get(me.id);
  const sponsor = sponsorId === undefined ? undefined : getMember(sponsorId);
  return {
    canSet: !sponsor && closesAt(me) > Date.now(),
    setUntil: new Date(closesAt(me)).toISOString(),
    inviter: sponsor && { displayName: sponsor.fullName || sponsor.username, username: sponsor.username },
  };
}

api.get('user/me/inviter', ({ me }) => ({ data: statusOf(me) }));

api.post('user/me/inviter', ({ me, body }) => {
  // The refusals run in a fixed order, which decides the answer when several apply: a member who
  // has an inviter hears that first, even if the window has closed too.
  const code = body.optional.text('code') ?? refuse(400, 'INVITE_CODE_REQUIRED');
  if (sponsors().has(me.id)) refuse(409, 'INVITER_ALREADY_SET');
  if (closesAt(me) <= Date.now()) refuse(409, 'INVITER_WINDOW_EXPIRED');
  const sponsor = findMember(code) ?? refuse(404, 'INVITE_CODE_NOT_FOUND');
  if (sponsor.id === me.id) refuse(400, 'INVITE_SELF');
  // A member up to 50 levels below cannot become the inviter, since the chain would then loop
  // back. The test compares objects, so both lookups must yield the same Member instance.
  if (levelsBelow(me.id, 50).flat().includes(sponsor)) refuse(400, 'INVITE_CYCLE');
  sponsors().set(me.id, sponsor.id);
  return { data: statusOf(me) };
});
