/*
 * Holds the member's own stories and the rings of others in two stores, with the loaders that fill
 * them. Both loaders keep the same rules: an outdated answer is dropped, and a failed load leaves
 * the list alone and is emitted together with a way to repeat it. A block takes effect on the
 * stored rings at once and again on each later answer.
 */
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { isMemberBlocked, onMemberBlocked } from '@/core/user/blockedMembers';
import { onAccountChange } from '@/lib/accountChange';
import { createAccountStore } from '@/lib/createAccountStore';
import { createEmitter } from '@/lib/createEmitter';
import { createLatest } from '@/lib/createLatest';
import type { Store } from '@/lib/createStore';
import { sameId } from '@/lib/sameId';
import type { Untold } from '@/lib/useUntold';
import { fetchMyStories, fetchStoryUsers } from '@/social/stories/storiesApi';
import type { StoryItem } from '@/social/stories/StoryItem';
import type { StoryUser } from '@/social/stories/StoryUser';

export const myStories = createAccountStore<StoryItem[]>(() => []);
/** In ring order. */
export const otherStories = createAccountStore<StoryUser[]>(() => []);
onMemberBlocked((blockedId) =>
  otherStories.update((members) => members.filter(({ id }) => !sameId(id, blockedId))),
);

/**
 * `useRefreshStoryUsers` hands this to `useUntold`; without a listener a failed load would pass
 * unnoticed.
 */
export const ringFailures = createEmitter<Untold>();

function loaderOf<Item>(list: Store<Item[]>, fetchList: (ownId: string) => Promise<Item[]>) {
  // Each list has its own, so a load of one doesn't cancel a load of the other.
  const latest = createLatest();
  onAccountChange(latest.cancel);

  return async function load(): Promise<void> {
    const ownId = getCurrentUser()?.id;
    // Signed out, nothing is requested and the list stays as it is.
    if (!ownId) return;
    const signal = latest.begin();
    try {
      const items = await fetchList(ownId);
      if (!signal.aborted) list.set(items);
    } catch (error) {
      // The rings stay as they were meanwhile.
      if (!signal.aborted) ringFailures.emit({ error, repeat: load });
    }
  };
}

export const getMyStory = loaderOf(myStories, fetchMyStories);
export const getOtherStory = loaderOf(otherStories, async (ownId) => {
  const members = await fetchStoryUsers(ownId);
  // One who was blocked meanwhile.
  return members.filter(({ id }) => !isMemberBlocked(id));
});

/**
 * A failed fetch ends in `ringFailures` and not in a rejection, so callers may leave this promise
 * unawaited.
 */
export const getStories = () => Promise.all([getMyStory(), getOtherStory()]);

/** Greys a member's ring until the next load. */
export function markRingSeen(userId: string | undefined) {
  // An undefined or unknown id matches no member and changes no ring. The server isn't told here;
  // StoryList reports the views separately.
  otherStories.update((members) =>
    members.map((member) => (member.id === userId ? { ...member, seen: true } : member)),
  );
}
