export type GoogleSignInResult =
  | { status: 'signedIn'; email: string; serverAuthCode: string }
  | { status: 'cancelled' | 'inProgress' | 'noPlayServices' };

export interface GoogleSignIn {
  /** Called once, at start. */
  configure: () => void;
  /** Always lets the member choose an account. Rejects on any failure that the result does not name. */
  signIn: () => Promise<GoogleSignInResult>;
  /** The e-mail address of the account that the kit holds. */
  currentEmail: () => string | null;
  /** Withdraws what the member granted to the app, so that Google asks again next time. */
  revokeAccess: () => Promise<void>;
  signOut: () => Promise<void>;
}

export const googleSignIn: GoogleSignIn =
  process.env.EXPO_PUBLIC_SANDBOX === '1'
    ? require('./googleSignIn/sandboxGoogleSignIn').sandboxGoogleSignIn
    : require('./googleSignIn/nativeGoogleSignIn').nativeGoogleSignIn;
