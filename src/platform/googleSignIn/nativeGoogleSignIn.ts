/*
 * Signs in through the native Google kit and turns its outcome into a status. The failures that
 * have a status of their own become results, and others reject.
 */
import { GoogleSignin, statusCodes } from '@react-native-google-signin/google-signin';

import { env } from '@/env';
import { errorCode } from '@/platform/errorCode';
import type { GoogleSignIn, GoogleSignInResult } from '@/platform/googleSignIn';

const RESULT_OF_CODE = new Map<unknown, GoogleSignInResult>([
  [statusCodes.SIGN_IN_CANCELLED, { status: 'cancelled' }],
  [statusCodes.IN_PROGRESS, { status: 'inProgress' }],
  [statusCodes.PLAY_SERVICES_NOT_AVAILABLE, { status: 'noPlayServices' }],
]);

export const nativeGoogleSignIn: GoogleSignIn = {
  // Offline access for the web client is what makes the kit give a server auth code, and `signIn`
  // fails without one.
  configure: () =>
    GoogleSignin.configure({
      webClientId: env.googleWebClientId,
      offlineAccess: true,
      forceCodeForRefreshToken: true,
    }),

  async signIn() {
    try {
      // The kit would otherwise take the last account again without asking.
      if (GoogleSignin.getCurrentUser()) await GoogleSignin.signOut();
      // Rejects when Play services are missing, which the catch below turns into `noPlayServices`.
      await GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: true });

      const { data } = await GoogleSignin.signIn();
      // Cancelling can also arrive as an answer without data, not only as an error code.
      if (!data) return { status: 'cancelled' };
      // This error has no code from the map, so the catch throws it on.
      if (!data.serverAuthCode) throw new Error('Google sign-in gave no server auth code');
      return { status: 'signedIn', email: data.user.email, serverAuthCode: data.serverAuthCode };
    } catch (error) {
      const result = RESULT_OF_CODE.get(errorCode(error));
      if (!result) throw error;
      return result;
    }
  },

  currentEmail: () => GoogleSignin.getCurrentUser()?.user.email ?? null,

  async revokeAccess() {
    if (GoogleSignin.hasPreviousSignIn()) await GoogleSignin.revokeAccess();
  },

  async signOut() {
    await GoogleSignin.signOut();
  },
};
