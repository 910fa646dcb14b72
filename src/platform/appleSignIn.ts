export type AppleSignInResult =
  | { status: 'signedIn'; identityToken: string | null; fullName: string | null }
  | { status: 'cancelled' };

export interface AppleSignIn {
  isAvailable: boolean;
  signIn: () => Promise<AppleSignInResult>;
}

/** Apple's kit exists only on its own phones, so no build has it and its button stays hidden. */
export const appleSignIn: AppleSignIn = {
  isAvailable: false,
  signIn: () => Promise.reject(new Error('Sign in with Apple is not available on this device')),
};
