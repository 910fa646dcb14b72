/*
 * Signs members in through a mailed link and looks up the owner of an invite code. A request
 * stores a random token with the address and two deadlines, then mails it inside an app link;
 * verification trades the token for a session. Both steps share the map of unused links, where a
 * link stays until it is redeemed or the state is reset.
 */
import { randomUUID } from 'node:crypto';

import { sendMail } from '../../kit/mail.ts';
import { refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { createState } from '../../kit/state.ts';
import { fromNow, hasPassed } from '../../kit/time.ts';
import { findMember, memberAt } from '../../world/members.ts';
import { signInAnswer } from '../../world/sessions.ts';
import { sponsors } from '../../world/sponsors.ts';

const RESEND_WAIT_MS = 30_000;
const LINK_MINUTES = 15;

/** The sign-in links that have not been used yet, by token. */
const unusedLinks = createState(
  () => new Map<string, { email: string; resendAvailableAt: string; expiresAt: string }>(),
);

api.open.post('auth/magic-link/request', ({ body }) => {
  const email = body.text('email').toLowerCase();
  if (!email.includes('@')) refuse(400, 'EMAIL_DOMAIN_INVALID');
  // A link blocks new requests for its address for 30 seconds. Redeeming deletes it, so somebody
  // who has just signed in can ask again at once.
  const recent = [...unusedLinks().values()].find(
    (link) => link.email === email && Date.parse(link.resendAvailableAt) > Date.now(),
  );
  if (recent)
    refuse(429, 'magic_link_rate_limited', { data: { resendAvailableAt: recent.resendAvailableAt } });

  const token = randomUUID();
  const resendAvailableAt = new Date(Date.now() + RESEND_WAIT_MS).toISOString();
  unusedLinks().set(token, { email, resendAvailableAt, expiresAt: fromNow({ minutes: LINK_MINUTES }) });
  sendMail({
    to: email,
    subject: 'Your sign-in link',
    text: 'Open this link on your phone to sign in.',
    link: `corvanta://auth/magic-link?token=${token}`,
  });
  return { data: { resendAvailableAt } };
});

api.open.post('auth/magic-link/verify', ({ body }) => {
  const token = body.text('token');
  // Unknown and used tokens get the same answer as those older than 15 minutes.
  const { email, expiresAt } = unusedLinks().get(token) ?? refuse(410, 'magic_link_expired');
  if (hasPassed(expiresAt)) refuse(410, 'magic_link_expired');
  const ref = body.optional.text('ref');
  const sponsor = findMember(ref);
  if (ref && !sponsor) refuse(422, 'INVALID_REFERRAL_CODE');

  // The token is spent only after every check has passed, so a mistyped invite code leaves the
  // link usable.
  unusedLinks().delete(token);
  // This has to be read before memberAt, which yields a member even for an address that findMember
  // does not know. Only new members get a sponsor.
  const isNew = !findMember(email);
  const member = memberAt(email);
  if (isNew && sponsor) sponsors().set(member.id, sponsor.id);
  return signInAnswer(member);
});

// A member's username or id serves as their invite code.
api.open.get('public/lookup-by-code', ({ query }) => {
  const owner = findMember(query.text('code'));
  if (!owner) return { data: { found: false } };
  return { data: { found: true, displayName: owner.fullName || owner.username, username: owner.username } };
});
