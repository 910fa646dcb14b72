import { createRecordChanges } from '@/lib/createRecordChanges';

import type { PostSummary } from './placesApi';

/** Whoever deletes a post notes it here, and it leaves the map and the pages of places. */
export const summaryChanges = createRecordChanges<PostSummary>();
