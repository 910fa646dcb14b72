/*
 * Opens a session at the sandbox and carries it into the app: old data is reset, then tokens and
 * user are written to storage, then both go into the store.
 */
import { setAuthToken } from '@/core/session/authToken';
import { setUser } from '@/core/storage/storedUser';
import { resetData } from '@/core/store/resetData';
import { updateToken, updateUser } from '@/core/store/slices/appActions';
import { store } from '@/core/store/store';
import { notifyAccountChange } from '@/lib/accountChange';

import type { SandboxControls } from '../../sandbox/controls/client';

/** Starts a fresh session of a seeded member, without the sign-in flow and without a socket. */
export async function signInAs(sandbox: SandboxControls, username = 'ava') {
  const session = await sandbox.signIn(username);
  // Goes before the updates below, so that the reset cannot undo them.
  store.dispatch(resetData());
  notifyAccountChange();
  await setAuthToken(session.accessToken, session.refreshToken);
  await setUser(session.user);
  store.dispatch(updateUser(session.user));
  store.dispatch(updateToken(session.accessToken));
  return session;
}
