import { without } from 'es-toolkit';

import type { GroupPermissions } from '@/chat/core/GroupPermissions';
import { groupPerms } from '@/chat/core/groupPerms';
import { fetchStarred } from '@/chat/info/chatSettingsApi';
import { fetchPending } from '@/chat/room/scheduled/scheduling';
import type { Emitter } from '@/lib/createEmitter';
import { createNewest } from '@/lib/createNewest';
import { createStore } from '@/lib/createStore';
import type { Untold } from '@/lib/useUntold';
import { readConversationLive } from '@/maps/liveLocation/liveSharing';

import { fetchOnlineAt, fetchPinnedPage, type PinnedPage } from './historyApi';

interface Extras {
  pinned?: PinnedPage;
  starredIds: readonly string[];
  scheduledCount: number;
  permissions?: GroupPermissions;
  /** The peer's last sign of life. */
  peerOnlineAt?: string;
}

/** What a room shows around its messages. It works without each, so a failed load changes nothing. */
export function createExtras(
  roomId: string,
  isGroup: boolean,
  failures: Emitter<Untold>,
  loadPeer: () => Promise<{ id: string } | undefined>,
) {
  const state = createStore<Extras>({ starredIds: [], scheduledCount: 0 });
  const patch = (fields: Partial<Extras>) => state.update((now) => ({ ...now, ...fields }));
  /** What the server is still to hear of. A list that is read meanwhile does not know of it. */
  const sentStars = new Set<(ids: readonly string[]) => readonly string[]>();

  function loader(fetchFields: () => Promise<Partial<Extras>>, newest = createNewest(patch)) {
    const load = () =>
      newest.look(fetchFields).catch((error: unknown) => failures.emit({ error, repeat: load }));
    return load;
  }
  const peer = createNewest(patch);
  const starred = createNewest(({ starredIds = [] }: Partial<Extras>) =>
    patch({ starredIds: [...sentStars].reduce((ids, draw) => draw(ids), starredIds) }),
  );

  return {
    state,
    patch,
    reloadPinned: loader(async () => ({ pinned: await fetchPinnedPage(roomId) })),
    reloadStarred: loader(
      async () => ({ starredIds: (await fetchStarred(roomId)).map(({ id }) => id) }),
      starred,
    ),
    /** Holds over every list that is read, until the returned function is called. */
    holdStar(id: string, isOn: boolean) {
      const draw = (ids: readonly string[]) => [...without(ids, id), ...(isOn ? [id] : [])];
      sentStars.add(draw);
      patch({ starredIds: draw(state.get().starredIds) });
      return () => {
        sentStars.delete(draw);
        // One that was asked for before may still come.
        starred.hear(({ starredIds = [] }) => ({ starredIds: draw(starredIds) }));
      };
    },
    reloadScheduled: loader(async () => ({ scheduledCount: (await fetchPending(roomId)).length })),
    /** Without it a chat has no name, nor can anybody be called, and the peer just stays "Offline". */
    reloadDetail: loader(async () => {
      const found = await loadPeer();
      const peerOnlineAt = found && (await fetchOnlineAt(found.id));
      return peerOnlineAt ? { peerOnlineAt } : {};
    }, peer),
    /** For what an event tells. */
    notePeerOnline(peerOnlineAt: string | undefined) {
      peer.hear((fields) => ({ ...fields, peerOnlineAt }));
      patch({ peerOnlineAt });
    },
    reloadLive: loader(async () => {
      await readConversationLive(roomId);
      return {};
    }),
    reloadPermissions: loader(async () => ({
      permissions: isGroup ? await groupPerms.info(roomId) : undefined,
    })),
  };
}
