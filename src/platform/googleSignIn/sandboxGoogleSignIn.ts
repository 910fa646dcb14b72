/*
 * Plays the Google kit with the sandbox's members. The chosen address lives in memory only, where
 * `currentEmail` reads it and `signOut` clears it.
 */
import type { GoogleSignIn } from '@/platform/googleSignIn';
import { randomUuid } from '@/platform/random';
import { sandboxControls } from '@/platform/sandbox/recordSandboxCall';

import { chooseAccount, type OfferedAccount } from './chooseAccount';

let currentEmail: string | null = null;

/** Offers the seeded members as the phone's Google accounts. */
export const sandboxGoogleSignIn: GoogleSignIn = {
  configure() {},
  async signIn() {
    const { data: members } = await sandboxControls.get<OfferedAccount[]>('members');
    // Cancelling stores null too, so an account held from before is forgotten.
    currentEmail = await chooseAccount(members);
    if (currentEmail === null) return { status: 'cancelled' };
    // The random part makes the code differ at each sign-in, even for the same member.
    const serverAuthCode = `sandbox-google:${currentEmail}#${randomUuid()}`;
    return { status: 'signedIn', email: currentEmail, serverAuthCode };
  },
  currentEmail: () => currentEmail,
  async revokeAccess() {},
  async signOut() {
    currentEmail = null;
  },
};
