/*
 * Changes a member's e-mail address or password by way of mailed codes, kept per member in
 * `mailed`. A new address takes three calls in order: a code to the current address, that code
 * plus the new address, then the code sent to the new one. A password takes two, and the current
 * password as well.
 */
import { randomInt } from 'node:crypto';

import { sendMail } from '../../kit/mail.ts';
import { refuse } from '../../kit/refuse.ts';
import { api, ext } from '../../kit/routes.ts';
import { createMemberState } from '../../kit/state.ts';
import { findMember } from '../../world/members.ts';

const RESEND_MS = 60_000;
const CODE_LIFE_MS = 10 * 60_000;
const ATTEMPTS = 5;

interface MailedCode {
  to: string;
  code: string;
  sentAt: number;
  attemptsLeft: number;
}

const mailed = createMemberState(
  (): { currentEmail?: MailedCode; newEmail?: MailedCode; password?: MailedCode } => ({}),
);

function mailCode(to: string, subject: string): MailedCode {
  // The upper bound is exclusive, so codes run from 100000 to 999999 and have six digits with no
  // leading zero.
  const code = String(randomInt(100_000, 1_000_000));
  sendMail({ to, subject, text: 'Type this code into the app.', code });
  return { to, code, sentAt: Date.now(), attemptsLeft: ATTEMPTS };
}

const isOver = ({ sentAt }: MailedCode) => Date.now() > sentAt + CODE_LIFE_MS;

function checkCurrentCode(sent: MailedCode | undefined, typed: string) {
  if (!sent || sent.attemptsLeft === 0 || isOver(sent)) refuse(400, 'CURRENT_EMAIL_CODE_EXPIRED');
  // The count drops before it is reported: the first wrong code answers 4 and the fifth 0. After
  // that even the right code is refused as expired.
  if (sent.code !== typed)
    refuse(400, 'CURRENT_EMAIL_CODE_INVALID', { args: { attemptsLeft: --sent.attemptsLeft } });
}

api.post('auth/change-email-app/current-code', ({ me }) => {
  const codes = mailed(me.id);
  // A code sent 15 seconds ago leaves 45000 ms, reported as 45 seconds. With none sent the sum is
  // far below zero, so the first request passes.
  const waitMs = (codes.currentEmail?.sentAt ?? 0) + RESEND_MS - Date.now();
  if (waitMs > 0) refuse(429, 'TOO_MANY_REQUESTS', { args: { retryAfter: Math.ceil(waitMs / 1000) } });
  codes.currentEmail = mailCode(me.email, 'Confirm that it is you');
  return { data: { sentTo: me.email } };
});

api.post('auth/change-email-app', ({ me, body }) => {
  const codes = mailed(me.id);
  checkCurrentCode(codes.currentEmail, body.text('currentEmailCode'));
  if (findMember(body.text('email'))) refuse(409, 'EMAIL_EXISTS');
  codes.newEmail = mailCode(body.text('email'), 'Confirm your new e-mail address');
  return { data: true };
});

api.put('user/change-email', ({ me, body }) => {
  const codes = mailed(me.id);
  const sent = codes.newEmail;
  if (sent?.code !== body.text('otp') || sent.to !== body.text('newEmail') || isOver(sent))
    refuse(400, 'INVALID_OTP');
  me.email = sent.to;
  // Both codes go once the address has changed, so neither can be used again.
  codes.currentEmail = codes.newEmail = undefined;
  return { data: true };
});

api.post('auth/change-password-app', ({ me }) => {
  mailed(me.id).password = mailCode(me.email, 'Confirm your new password');
  return { data: true };
});

api.put('user/change-password', ({ me, body }) => {
  const codes = mailed(me.id);
  if (codes.password?.code !== body.text('otp') || isOver(codes.password)) refuse(400, 'INVALID_OTP');
  if (me.password !== body.text('currentPassword')) refuse(400, 'CURRENT_PASSWORD_INCORRECT');
  me.password = body.text('newPassword');
  codes.password = undefined;
  return { data: true };
});

ext('ip').get('', () => new Response('203.0.113.24'));
