import type { JobApplication } from '@/jobs/client/CorvInJob';
import { createAccountStore } from '@/lib/createAccountStore';
import { createRecordChanges } from '@/lib/createRecordChanges';

/** What the member did to the applications that others sent. */
export const applicationChanges = createRecordChanges<JobApplication>();

/** Notes that are typed and not yet saved, by application. They outlive a card that moves, and a save that fails. */
export const noteDrafts = createAccountStore<Partial<Record<string, string>>>(() => ({}));
