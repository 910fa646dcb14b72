import { createRecordChanges } from '@/lib/createRecordChanges';

import type { Member } from './Member';

/** Whom the signed-in member followed, asked or left. */
export const memberChanges = createRecordChanges<Member>();
