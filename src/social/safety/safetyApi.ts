import { Fennik } from '@/core/api/Fennik';
import type { Id } from '@/lib/sameId';

/** @provisional Without the report calls. */
export const blockUser = (userId: Id) => Fennik.blockUser(String(userId), 'POST');

export const unblockUser = (userId: Id) => Fennik.blockUser(String(userId), 'DELETE');
