import { randomUUID } from 'node:crypto';

import { sendMail } from '../../kit/mail.ts';
import { refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { createState } from '../../kit/state.ts';
import { addMember, findMember, ownRecord } from '../../world/members.ts';
import { signInAnswer } from '../../world/sessions.ts';

const RESEND_WAIT_MS = 30_000;

/** The address behind each sign-in link that has not been used yet. */
const magicLinks = createState(() => new Map<string, string>());

/** Whoever proves an address is signed in, and registered first when it is new. */
const memberAt = (email: string) => findMember(email) ?? addMember({ email });

/** The stand-ins for Google and Apple hand out "sandbox-google:" or "sandbox-apple:" and an address. */
function signInWithProvider(provider: string, proof: string) {
  const prefix = `sandbox-${provider}:`;
  if (!proof.startsWith(prefix)) refuse(400, 'INVALID_TOKEN');
  const { token, user } = signInAnswer(memberAt(proof.slice(prefix.length))).data;
  return { data: { token, user } };
}

api.open.post('auth/login-with-google', ({ body }) => signInWithProvider('google', body.text('googleToken')));
api.open.post('auth/login-with-apple', ({ body }) => signInWithProvider('apple', body.text('token')));

api.open.post('auth/magic-link/request', ({ body }) => {
  const email = body.text('email');
  const token = randomUUID();
  magicLinks().set(token, email);
  sendMail({
    to: email,
    subject: 'Your sign-in link',
    text: 'Open this link on your phone to sign in.',
    link: `corvanta://auth/magic-link?token=${token}`,
  });
  return { data: { resendAvailableAt: new Date(Date.now() + RESEND_WAIT_MS).toISOString() } };
});

api.open.post('auth/magic-link/verify', ({ body }) => {
  const token = body.text('token');
  const email = magicLinks().get(token) ?? refuse(410, 'magic_link_expired');
  magicLinks().delete(token);
  return signInAnswer(memberAt(email));
});

api.open.post('auth/register', ({ body }) => {
  const email = body.text('email');
  const username = body.optional.text('username');
  if (findMember(email)) refuse(400, 'EMAIL_EXISTS');
  if (username && findMember(username)) refuse(400, 'USERNAME_EXISTS');

  const member = addMember({
    email,
    password: body.text('password'),
    firstName: body.optional.text('firstName') ?? '',
    lastName: body.optional.text('lastName') ?? '',
    ...(username && { username }),
  });
  return { data: { user: ownRecord(member) } };
});
