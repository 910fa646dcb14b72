/*
 * Opens the Google account picker under the loader of the flow's screen and turns a chosen account
 * into a function that builds the login action. The push token is fetched before the picker opens,
 * the referral code only after an account was chosen. Other outcomes return undefined: a cancel
 * silently, an obstacle with a toast, a thrown error with a tracked event and an alert.
 */
import { googleLoginAction } from '@/accounts/session/providerLoginActions';
import { track } from '@/config/analytics/track';
import { getFCMToken } from '@/core/push/getFCMToken';
import { hideLoader, showLoader } from '@/core/store/slices/loaderSlice';
import { store } from '@/core/store/store';
import { getStrings } from '@/i18n/useStrings';
import { readRecord } from '@/lib/read';
import { showAlert } from '@/platform/alert';
import { googleSignIn } from '@/platform/googleSignIn';
import { toast } from '@/ui/toast';

import type { ProviderFlow, ProviderProof } from './ProviderFlow';

/**
 * Text keys for the answers that are neither a sign-in nor a cancel: 'inProgress' leads to the
 * toast entrySignInInProgress.
 */
const OBSTACLES = { inProgress: 'entrySignInInProgress', noPlayServices: 'entryNoPlayServices' } as const;

/** Lets the member choose a Google account. Without a proof, they have been told why. */
export async function askGoogle({
  screen,
  events,
  readRefCode,
}: ProviderFlow): Promise<ProviderProof | undefined> {
  const strings = getStrings();
  store.dispatch(showLoader(screen));
  try {
    const fcmToken = await getFCMToken();
    const answer = await googleSignIn.signIn();
    if (answer.status === 'signedIn') {
      const referCode = (await readRefCode()) ?? undefined;
      const request = { googleToken: answer.serverAuthCode, fcmToken, email: answer.email, referCode };
      return { signIn: (steps) => googleLoginAction(request, steps) };
    }
    if (answer.status !== 'cancelled') toast.show(strings[OBSTACLES[answer.status]]);
  } catch (error) {
    const { code, message } = readRecord(error);
    track(events.google.failed, { reason: JSON.stringify({ code, message }) });
    showAlert({ title: strings.entrySignInFailed, message: strings.entryGoogleFailed });
  } finally {
    // Runs after a return as well as after an error, so the loader is hidden before the caller
    // gets the proof and sends it.
    store.dispatch(hideLoader());
  }
  return undefined;
}
