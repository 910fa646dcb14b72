import { createAccountStore } from '@/lib/createAccountStore';
import { createEmitter } from '@/lib/createEmitter';

import type { CallRecord } from './CallRecord';

/** Tells of each call that begins to ring for this member, also during another one. */
export const ringingCalls = createEmitter<CallRecord>();

/** Whether a call's screen is open, and for which call. */
export const callState = createAccountStore<{ inCallScreen: boolean; currentCallId: string | null }>(() => ({
  inCallScreen: false,
  currentCallId: null,
}));

export const setCurrentCall = (currentCallId: string | null) =>
  callState.update((now) => ({ ...now, currentCallId }));
