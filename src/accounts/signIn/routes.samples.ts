/*
 * Gives the sign-in routes example parameters and marks them as opened while signed out; a route
 * with several states lists one entry for each, told apart by `way`.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

const email = 'ava@example.com';

/**
 * The resend time lies in the year 2999, so that those entries still count as waiting whenever
 * they are opened.
 */
export const samples: RouteSamples = {
  Landing: { signedOut: true },
  Login: { signedOut: true },
  Signup: { signedOut: true },
  CheckInbox: [
    { signedOut: true, params: { email } },
    {
      way: 'a link was just sent',
      signedOut: true,
      params: { email, ref: 'AVA123', resendAvailableAt: '2999-01-01T00:00:00.000Z' },
    },
    {
      way: 'after the session has ended',
      signedOut: true,
      params: { email, resendAvailableAt: '2999-01-01T00:00:00.000Z' },
    },
  ],
  SessionExpired: { signedOut: true, params: { email } },
  AccountSuspended: { signedOut: true },
  forgotPassword: { signedOut: true },
  'recovery-pin': { signedOut: true },
  Otpverification: { signedOut: true, params: { email } },
  verifyOTP: { signedOut: true, params: { email: 'nina@example.com' } },
  Resetpassword: { signedOut: true, params: { resetPasswordToken: 'sample', email } },
  LegalDocument: { signedOut: true, params: { kind: 'privacy' } },
};
