/*
 * Describes the sign-up page to the shared provider code: its screen, its event names, where the
 * referral code comes from and what follows success. The code is read after the provider has
 * answered, and onSignedIn runs last.
 */
import { enterAppOrCompleteProfile } from '@/accounts/signIn/providers/afterSignIn';
import type { ProviderFlow } from '@/accounts/signIn/providers/ProviderFlow';
import { track } from '@/config/analytics/track';
import { screens } from '@/navigation/screens';

import { syncInviteCode } from './inviteCode';

/**
 * Kept apart from the events below, because ProviderFlow has no step for success.
 */
const SUCCESS_EVENTS = { apple: 'SIGNUP_APPLE_LOGIN_SUCCESS', google: 'SIGNUP_GOOGLE_LOGIN_SUCCESS' };

export const signupFlow = (inviteText: string): ProviderFlow => ({
  screen: screens.signup,
  events: {
    apple: {
      pressed: 'SIGNUP_APPLE_LOGIN_BUTTON_CLICK',
      canceled: 'SIGNUP_APPLE_LOGIN_CANCELED',
      failed: 'SIGNUP_APPLE_LOGIN_FAILED',
      deactivated: 'SIGNUP_APPLE_LOGIN_REACTIVATE_ACCOUNT',
      reactivated: 'SIGNUP_APPLE_LOGIN_REACTIVATE_ACCOUNT_SUCCESS',
    },
    google: {
      pressed: 'SIGNUP_GOOGLE_LOGIN_BUTTON_CLICK',
      failed: 'SIGNUP_GOOGLE_LOGIN_FAILED',
      deactivated: 'SIGNUP_GOOGLE_LOGIN_REACTIVATE_ACCOUNT',
      reactivated: 'SIGNUP_GOOGLE_LOGIN_REACTIVATE_ACCOUNT_SUCCESS',
    },
    reactivate: 'SIGNUP_REACTIVATE_ACCOUNT_BUTTON_CLICK',
  },
  // Reading also writes: a code in the text becomes the pending one first, and blank text clears
  // it.
  readRefCode: () => syncInviteCode(inviteText),
  onSignedIn(provider) {
    track(SUCCESS_EVENTS[provider]);
    return enterAppOrCompleteProfile();
  },
});
