import { createEmitter } from '@/lib/createEmitter';
import { createRecordChanges } from '@/lib/createRecordChanges';
import type { Id } from '@/lib/sameId';

/** Through `useKept`, lists leave out what these members posted. */
export const blockedMembers = createRecordChanges<{ id: string }>();

export const isMemberBlocked = (userId: Id | undefined) =>
  blockedMembers.records.get()[userId ?? '']?.fields.isGone === true;

const blocks = createEmitter<string>();

/** For a list that has to load again. Carries the member's id. */
export const onMemberBlocked = blocks.subscribe;

export function announceBlock(userId: string) {
  blockedMembers.note(userId, { isGone: true });
  blocks.emit(userId);
}

const unblocks = createEmitter<string>();

export const onMemberUnblocked = unblocks.subscribe;

export function announceUnblock(userId: string) {
  blockedMembers.note(userId, { isGone: false });
  unblocks.emit(userId);
}
