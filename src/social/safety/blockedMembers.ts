import { createEmitter } from '@/lib/createEmitter';

/** Tells the feed, which stays loaded under every screen, of a block made elsewhere. Carries the member's id. */
export const { subscribe: onMemberBlocked, emit: announceBlock } = createEmitter<string>();
