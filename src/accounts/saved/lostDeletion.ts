import { createAccountStore } from '@/lib/createAccountStore';

/**
 * Takes the account off the phone whose deletion got no answer. Its session is refused if the server did delete it,
 * and this then runs in place of a new sign-in.
 */
export const lostDeletion = createAccountStore<(() => Promise<void>) | undefined>(() => undefined);
