import { createRecordChanges } from '@/lib/createRecordChanges';

import type { RelationRequest } from './ProfileRelations';

/** The requests that the member has answered, and who is to see those that they are about to accept. */
export const relationRequestChanges = createRecordChanges<RelationRequest>();
