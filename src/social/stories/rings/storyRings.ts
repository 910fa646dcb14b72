import { getCurrentUser } from '@/core/store/getCurrentUser';
import { onAccountChange } from '@/lib/accountChange';
import { createAccountStore } from '@/lib/createAccountStore';
import { createLatest } from '@/lib/createLatest';
import type { Store } from '@/lib/createStore';
import { sameId } from '@/lib/sameId';
import { blockedMembers, onMemberBlocked } from '@/social/safety/blockedMembers';
import { fetchMyStories, fetchStoryUsers } from '@/social/stories/storiesApi';
import type { StoryItem } from '@/social/stories/StoryItem';
import type { StoryUser } from '@/social/stories/StoryUser';

export const myStories = createAccountStore<StoryItem[]>(() => []);
/** In ring order. */
export const otherStories = createAccountStore<StoryUser[]>(() => []);
onMemberBlocked((blockedId) =>
  otherStories.update((members) => members.filter(({ id }) => !sameId(id, blockedId))),
);

function loaderOf<Item>(list: Store<Item[]>, fetchList: (ownId: string) => Promise<Item[]>) {
  const latest = createLatest();
  onAccountChange(latest.cancel);

  return async (): Promise<void> => {
    const ownId = getCurrentUser()?.id;
    if (!ownId) return;
    const signal = latest.begin();
    // After a failure the rings stay as they were.
    const items = await fetchList(ownId).catch(() => undefined);
    if (items && !signal.aborted) list.set(items);
  };
}

export const getMyStory = loaderOf(myStories, fetchMyStories);
export const getOtherStory = loaderOf(otherStories, async (ownId) => {
  const members = await fetchStoryUsers(ownId);
  // One who was blocked meanwhile.
  return members.filter(({ id }) => !blockedMembers.records.get()[id]?.fields.isGone);
});

/** Greys a member's ring until the next load. */
export function markRingSeen(userId: string | undefined) {
  otherStories.update((members) =>
    members.map((member) => (member.id === userId ? { ...member, seen: true } : member)),
  );
}
