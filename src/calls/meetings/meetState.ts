import { createAccountStore } from '@/lib/createAccountStore';

/** The code of the meeting whose screen is open. */
export const meetState = createAccountStore<{ code: string | null }>(() => ({ code: null }));
