import type { CorvInJob } from '@/jobs/client/CorvInJob';
import { createRecordChanges } from '@/lib/createRecordChanges';

/** What the member did to job posts. */
export const jobChanges = createRecordChanges<CorvInJob>();
