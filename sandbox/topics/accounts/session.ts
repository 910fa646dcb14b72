/*
 * Signs members in by password, swaps a refresh token for a new pair, and returns the caller's own
 * record. The member's standing is checked before the old token is retired.
 */
import { refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { findMember } from '../../world/members.ts';
import { ownRecord } from '../../world/ownRecord.ts';
import {
  issueTokens,
  memberOfToken,
  requireGoodStanding,
  retireRefreshToken,
  signInAnswer,
} from '../../world/sessions.ts';

api.open.post('auth/login-via-email', ({ body }) => {
  const member = findMember(body.text('email').trim());
  // An unknown address gives undefined here, so it gets the same answer as a wrong password.
  if (member?.password !== body.text('password')) refuse(400, 'EMAIL_OR_PASSWORD_WRONG');
  return signInAnswer(member);
});

api.open.post('auth/access-refresh-token', ({ body }) => {
  const sent = body.text('refreshToken');
  const member = requireGoodStanding(memberOfToken(sent, 'refresh') ?? refuse(401, 'stale_session'));
  // Whoever sends it a second time has missed the new pair.
  retireRefreshToken(sent);
  return { data: issueTokens(member) };
});

api.get('user/me', ({ me }) => ({ data: { user: ownRecord(me) } }));
