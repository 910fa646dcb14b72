/*
 * Mails one-time codes and redeems them, for password resets and for confirming an address. Each
 * kind keeps its codes in a state of its own, so a reset code cannot confirm an address. A reset
 * takes three calls in order: the first mails a code, the second trades it for a random token, and
 * the third trades that token for the new password. Confirming takes two, and the second stamps
 * the member with the time.
 */
import { randomInt, randomUUID } from 'node:crypto';

import { sendMail } from '../../kit/mail.ts';
import { refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { createState } from '../../kit/state.ts';
import { fromNow, hasPassed, now } from '../../kit/time.ts';
import { findMember, type Member } from '../../world/members.ts';

const CODE_MINUTES = 10;

const memberWith = (email: string) => findMember(email) ?? refuse(400, 'EMAIL_NOT_EXIST');

/** One kind of one-time code. Only the last that a member was sent counts. */
function oneTimeCodes(digits: number, subject: string) {
  const sent = createState(() => new Map<number, { code: string; expiresAt: string }>());
  return {
    send(email: string) {
      const member = memberWith(email);
      // The upper bound is exclusive, so four digits give 1000 to 9999 and no code has a leading
      // zero to lose.
      const code = String(randomInt(10 ** (digits - 1), 10 ** digits));
      // The map is keyed by member, so a new code replaces the previous one even if that has not
      // expired.
      sent().set(member.id, { code, expiresAt: fromNow({ minutes: CODE_MINUTES }) });
      sendMail({ to: member.email, subject, text: 'Type this code into the app.', code });
      return { data: true };
    },
    redeem(email: string, code: string) {
      const member = memberWith(email);
      const last = sent().get(member.id);
      // When no code was sent, the optional access gives undefined, which equals no text, so that
      // case is refused here as well.
      if (last?.code !== code || hasPassed(last.expiresAt)) refuse(400, 'CODE_WRONG');
      sent().delete(member.id);
      return member;
    },
  };
}

const resetCodes = oneTimeCodes(4, 'Reset your password');
const emailCodes = oneTimeCodes(6, 'Confirm your e-mail address');
const resetTokens = createState(() => new Map<string, Member>());

api.open.post('auth/forgot-password-app', ({ body }) => resetCodes.send(body.text('email')));

api.open.post('auth/otp-verification', ({ body }) => {
  const resetPasswordToken = randomUUID();
  // The code is redeemed before set runs, so a refused code leaves no token behind.
  resetTokens().set(resetPasswordToken, resetCodes.redeem(body.text('email'), body.text('otp')));
  return { data: { resetPasswordToken } };
});

api.open.post('auth/reset-password', ({ body }) => {
  const token = body.text('resetPasswordToken');
  const member =
    resetTokens().get(token) ?? refuse(400, 'RESET_TOKEN_INVALID', { message: 'This reset has expired.' });
  member.password = body.text('newPassword');
  resetTokens().delete(token);
  return { data: true };
});

api.open.post('auth/resend-verify-email-by-code', ({ body }) => emailCodes.send(body.text('email')));

api.open.post('auth/verify-email-by-code', ({ body }) => {
  emailCodes.redeem(body.text('email'), body.text('verifyEmailCode')).emailVerifiedAt = now();
  return { data: true };
});
