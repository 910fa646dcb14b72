/*
 * Declares which parameters the sign-in routes take and maps each route to a function that loads
 * its screen. The declaration merges into the shared RouteParams interface, which gives callers
 * typed parameters. Screens are imported dynamically, so a screen's module is not needed until its
 * load function runs.
 */
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

/**
 * This adds to the existing interface and does not replace it, so a key declared elsewhere cannot
 * be repeated here with another type.
 */
declare module '@/navigation/RouteParams' {
  interface RouteParams {
    Landing: undefined;
    /**
     * The union with undefined allows opening the route with no parameters at all, not just
     * without an email.
     */
    Login: { email?: string } | undefined;
    Signup: undefined;
    /**
     * The sign-up form passes on all three values: the address, the resend time from the server
     * and the code it sent.
     */
    CheckInbox: { email: string; resendAvailableAt?: string; ref?: string };
    SessionExpired: { email?: string } | undefined;
    AccountSuspended: undefined;
    forgotPassword: undefined;
    'recovery-pin': undefined;
    Otpverification: { email: string };
    verifyOTP: { email: string };
    Resetpassword: { resetPasswordToken: string; email: string };
    /**
     * Without a kind, the screen shows the terms.
     */
    LegalDocument: { kind?: 'tos' | 'privacy' } | undefined;
  }
}

/**
 * Shared by two routes, which therefore open the same screen.
 */
const forgotPassword = { load: async () => (await import('./password/ForgotPassword')).ForgotPassword };

export const routes: Routes = {
  [screens.landing]: { load: async () => (await import('./welcome/AnimatedWelcome')).AnimatedWelcome },
  [screens.login]: { load: async () => (await import('./login/LoginPage')).LoginPage },
  [screens.signup]: { load: async () => (await import('./signUp/SignupPage')).SignupPage },
  [screens.checkInbox]: { load: async () => (await import('./inbox/CheckYourInbox')).CheckYourInbox },
  [screens.sessionExpired]: { load: async () => (await import('./signedOut/SessionExpired')).SessionExpired },
  [screens.accountSuspended]: {
    load: async () => (await import('./signedOut/AccountSuspended')).AccountSuspended,
  },
  [screens.forgotPassword]: forgotPassword,
  [screens.RecoverySecurityPin]: forgotPassword,
  [screens.otpVerification]: { load: async () => (await import('./codes/OtpVerification')).OtpVerification },
  [screens.verifyOTP]: { load: async () => (await import('./codes/VerifyOTPPage')).VerifyOTPPage },
  [screens.RESETPASSWORD]: { load: async () => (await import('./password/ResetPassword')).ResetPassword },
  [screens.legalDocument]: { load: async () => (await import('./signUp/LegalDocument')).LegalDocument },
};
