import { refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { createState } from '../../kit/state.ts';
import { addMember, findMember, memberAt } from '../../world/members.ts';
import { ownRecord } from '../../world/ownRecord.ts';
import { signInAnswer } from '../../world/sessions.ts';

const usedCodes = createState(() => new Set<string>());

/**
 * The stand-ins for Google and Apple hand out "sandbox-google:" or "sandbox-apple:" and an address. Google's proof is a
 * code that it exchanges once, and Apple's a token that stays good for a while.
 */
function signInWithProvider(provider: string, proof: string) {
  const prefix = `sandbox-${provider}:`;
  if (!proof.startsWith(prefix)) refuse(400, 'INVALID_TOKEN');
  if (provider === 'google' && usedCodes().has(proof)) refuse(400, 'invalid_grant');
  usedCodes().add(proof);
  const [email = ''] = proof.slice(prefix.length).split('#');
  const { token, user } = signInAnswer(memberAt(email)).data;
  return { data: { token, user } };
}

api.open.post('auth/login-with-google', ({ body }) => signInWithProvider('google', body.text('googleToken')));
api.open.post('auth/login-with-apple', ({ body }) => signInWithProvider('apple', body.text('token')));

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
