import { noop } from 'es-toolkit';

import type { GroupPermissions } from '@/chat/core/GroupPermissions';
import { groupPerms } from '@/chat/core/groupPerms';
import { fetchStarred } from '@/chat/info/chatSettingsApi';
import { fetchPending } from '@/chat/room/scheduled/scheduling';
import { createLatest } from '@/lib/createLatest';
import { createStore } from '@/lib/createStore';

import { fetchPinnedPage, type PinnedPage } from './historyApi';

interface Extras {
  pinned?: PinnedPage;
  starredIds: readonly string[];
  scheduledCount: number;
  permissions?: GroupPermissions;
}

/** What a room shows around its messages. It works without each, so a failed load changes nothing. */
export function createExtras(roomId: string, isGroup: boolean) {
  const state = createStore<Extras>({ starredIds: [], scheduledCount: 0 });
  const patch = (fields: Partial<Extras>) => state.update((now) => ({ ...now, ...fields }));

  function loader(fetchFields: () => Promise<Partial<Extras>>) {
    const latest = createLatest();
    return async () => {
      const signal = latest.begin();
      const fields = await fetchFields().catch(noop);
      if (fields && !signal.aborted) patch(fields);
    };
  }

  return {
    state,
    patch,
    reloadPinned: loader(async () => ({ pinned: await fetchPinnedPage(roomId) })),
    reloadStarred: loader(async () => ({ starredIds: (await fetchStarred(roomId)).map(({ id }) => id) })),
    reloadScheduled: loader(async () => ({ scheduledCount: (await fetchPending(roomId)).length })),
    reloadPermissions: loader(async () => ({
      permissions: isGroup ? await groupPerms.info(roomId) : undefined,
    })),
  };
}
