/*
 * Turns Apple's sign-in sheet into a proof that can be sent later. It gathers the push token,
 * Apple's identity token and the referral code in that order, stores what the profile form needs,
 * and returns a function that builds the login action without sending it. A cancel, an answer
 * without a token and a thrown error are each tracked and end in undefined.
 */
import { APPLE_NAME_KEY, AUTH_PROVIDER_KEY } from '@/accounts/saved/providerKeys';
import { appleLoginAction, type AppleLoginRequest } from '@/accounts/session/providerLoginActions';
import { track } from '@/config/analytics/track';
import { getFCMToken } from '@/core/push/getFCMToken';
import { quietStorage } from '@/core/storage/quietStorage';
import { readRecord } from '@/lib/read';
import { appleSignIn } from '@/platform/appleSignIn';

import type { ProviderFlow, ProviderProof } from './ProviderFlow';

/** Apple gives the name at the first sign-in only, and the profile form needs it later. */
async function rememberAppleSignIn(fullName: string | null) {
  await quietStorage.setText(AUTH_PROVIDER_KEY, 'apple');
  // A later sign-in that brings no name leaves the stored one in place.
  if (fullName) await quietStorage.setText(APPLE_NAME_KEY, fullName);
}

/** Shows Apple's sheet, which reports its own failures to the member. */
export async function askApple({ events, readRefCode }: ProviderFlow): Promise<ProviderProof | undefined> {
  try {
    // An empty token becomes undefined, so that the request does not carry an empty text.
    const fcmToken = (await getFCMToken()) || undefined;
    const answer = await appleSignIn.signIn();
    if (answer.status === 'cancelled') {
      track(events.apple.canceled);
    } else if (answer.identityToken) {
      // Read only once Apple has given a token, because reading may also store or clear the
      // pending code, which a cancelled sheet must not do.
      const referCode = (await readRefCode()) ?? undefined;
      await rememberAppleSignIn(answer.fullName);
      const request: AppleLoginRequest = { token: answer.identityToken, isApp: true, fcmToken, referCode };
      return { signIn: (steps) => appleLoginAction(request, steps) };
    } else {
      track(events.apple.failed, { error: 'No identity token returned.' });
    }
  } catch (error) {
    const { code, message } = readRecord(error);
    track(events.apple.failed, { code, message });
  }
  return undefined;
}
