import type { GoogleSignIn } from '@/platform/googleSignIn';
import { sandboxControls } from '@/platform/sandbox/recordSandboxCall';

import { chooseAccount, type OfferedAccount } from './chooseAccount';

let currentEmail: string | null = null;

/** Offers the seeded members as the phone's Google accounts. */
export const sandboxGoogleSignIn: GoogleSignIn = {
  configure() {},
  async signIn() {
    const { data: members } = await sandboxControls.get<OfferedAccount[]>('members');
    currentEmail = await chooseAccount(members);
    if (currentEmail === null) return { status: 'cancelled' };
    return { status: 'signedIn', email: currentEmail, serverAuthCode: `sandbox-google:${currentEmail}` };
  },
  currentEmail: () => currentEmail,
  async revokeAccess() {},
  async signOut() {
    currentEmail = null;
  },
};
