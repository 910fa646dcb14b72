import { createRecordChanges } from '@/lib/createRecordChanges';

import type { Member } from './Member';

/** Whom the signed-in member followed, asked or left, and how they themselves are shown by now. */
export const memberChanges = createRecordChanges<Member>();

/** What others see beside all that a member writes. */
export const SHOWN_FIELDS = [
  'username',
  'firstName',
  'lastName',
  'avatarUrl',
  'avatarThumbnailUrl',
] as const satisfies (keyof Member)[];
