import { updateUserStatus } from '@/core/user/updateUserStatus';
import { appState } from '@/platform/appState';

let stopListening: (() => void) | undefined;

/** Marks this member, and no longer an earlier one, online and offline as the app comes and goes. */
export function handleAppStateChange(userId: string | undefined) {
  stopListening?.();
  // A start or a sign-in is no change of state.
  if (appState.current() === 'active') updateUserStatus(userId, true);
  stopListening = appState.subscribe((status) => updateUserStatus(userId, status === 'active'));
}

export function authLogOut(userId: string) {
  updateUserStatus(userId, false);
  stopListening?.();
  stopListening = undefined;
}
