import { createAccountStore } from '@/lib/createAccountStore';

/** Whether a call's screen is open, and for which call. */
export const callState = createAccountStore<{ inCallScreen: boolean; currentCallId: string | null }>(() => ({
  inCallScreen: false,
  currentCallId: null,
}));

export const setCurrentCall = (currentCallId: string | null) =>
  callState.update((now) => ({ ...now, currentCallId }));
