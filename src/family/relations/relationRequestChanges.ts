import { createRecordChanges } from '@/lib/createRecordChanges';

import type { RelationRequest } from './ProfileRelations';

/** The requests that the member has answered, or taken back. */
export const relationRequestChanges = createRecordChanges<RelationRequest>();
