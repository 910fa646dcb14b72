import { createAccountStore } from '@/lib/createAccountStore';

/** The ids of the drafts that are being published. They can't be opened meanwhile. */
export const draftsGoingOut = createAccountStore<readonly string[]>(() => []);
