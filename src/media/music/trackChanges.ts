import { createRecordChanges } from '@/lib/createRecordChanges';

import type { MusicTrack } from './MusicTrack';

/** The tracks that this member unlocked, so that none is offered for its price again. */
export const trackChanges = createRecordChanges<MusicTrack>();
