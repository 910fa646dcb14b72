/*
 * Answers a forgotten password by mailing the member a code from 1000 to 9999, the upper bound
 * being exclusive. An address without a member is refused.
 */
import { randomInt } from 'node:crypto';

import { sendMail } from '../../kit/mail.ts';
import { refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { findMember } from '../../world/members.ts';

api.open.post('auth/forgot-password-app', ({ body }) => {
  const member = findMember(body.text('email')) ?? refuse(400, 'EMAIL_NOT_EXIST');
  const code = String(randomInt(1000, 10_000));
  sendMail({ to: member.email, subject: 'Reset your password', text: `Your code is ${code}.`, code });
  return { data: true };
});
