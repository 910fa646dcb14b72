/*
 * Supplies the login page's side of a provider sign-in: its screen, the event names for each
 * stage, the source of the referral code and what follows success.
 */
import { DoSecurityFlow } from '@/accounts/signIn/providers/afterSignIn';
import type { ProviderFlow } from '@/accounts/signIn/providers/ProviderFlow';
import { track } from '@/config/analytics/track';
import { getPendingRefCode } from '@/core/referral/pendingRefCode';
import { screens } from '@/navigation/screens';

/**
 * Lists, because Apple's success is recorded as two events, in this order, and Google's as one.
 */
const SUCCESS_EVENTS = {
  apple: ['SIGNIN_APPLE_LOGIN_SUCCESS', 'SIGNIN_NAVIGATE_TO_SECURITY_FLOW'],
  google: ['SIGNIN_GOOGLE_LOGIN_SUCCESS'],
};

/**
 * Only Apple has a `canceled` event here.
 */
export const loginFlow: ProviderFlow = {
  screen: screens.login,
  events: {
    apple: {
      pressed: 'SIGNIN_APPLE_LOGIN_BUTTON_CLICK',
      canceled: 'SIGNIN_APPLE_LOGIN_CANCELED',
      failed: 'SIGNIN_APPLE_LOGIN_FAILED',
      deactivated: 'SIGNIN_APPLE_LOGIN_SUCCESS_REACTIVATE_ACCOUNT',
      reactivated: 'SIGNIN_REACTIVATE_ACCOUNT_APPLE_SUCCESS',
    },
    google: {
      pressed: 'SIGNIN_GOOGLE_LOGIN_BUTTON_CLICK',
      failed: 'SIGNIN_GOOGLE_LOGIN_FAILED',
      deactivated: 'SIGNIN_GOOGLE_LOGIN_REACTIVATE_ACCOUNT',
      reactivated: 'SIGNIN_REACTIVATE_ACCOUNT_GOOGLE_SUCCESS',
    },
    reactivate: 'SIGNIN_REACTIVATE_ACCOUNT_YES_BUTTON_CLICK',
  },
  readRefCode: getPendingRefCode,
  // Tracking comes first, so the events are recorded before the security flow takes over.
  onSignedIn(provider) {
    for (const event of SUCCESS_EVENTS[provider]) track(event);
    DoSecurityFlow();
  },
};
