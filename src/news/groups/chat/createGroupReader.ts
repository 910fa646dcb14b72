import { noop } from 'es-toolkit';

import { createQueue } from '@/lib/createQueue';
import { createStore } from '@/lib/createStore';
import type { HiddenGroup, HiddenGroupMessage } from '@/news/groups/store/HiddenGroup';
import { getGroup, loadGroupMessages } from '@/news/groups/store/hiddenGroups';

const PAGE_SIZE = 100;

export interface GroupReading {
  /** "missing": the phone does not hold the group. "failed": not one message could be read yet. */
  status: 'loading' | 'ready' | 'failed' | 'missing';
  group?: HiddenGroup;
  messages: HiddenGroupMessage[];
}

/** Reads a chat to its end, and from then on only what follows. Reads take turns, and none takes a message away. */
export function createGroupReader(groupPublicId: string) {
  const state = createStore<GroupReading>({ status: 'loading', messages: [] });
  const inTurn = createQueue();
  const known = new Set<string>();
  let openedWith: HiddenGroup['keys'] | undefined;
  let lastId: string | null = null;
  let waiting = 0;

  async function readOn(): Promise<void> {
    const group = await getGroup(groupPublicId);
    if (!group) return state.set({ status: 'missing', messages: [] });
    if (group !== state.get().group) state.update((now) => ({ ...now, group }));

    for (;;) {
      // A key that came since may open what stayed sealed, so the chat is read anew.
      const isAnew = group.keys !== openedWith;
      const page = await loadGroupMessages(groupPublicId, isAnew ? null : lastId);
      if (isAnew) known.clear();
      openedWith = group.keys;
      const added = page.filter(({ id }) => !known.has(id));
      for (const { id } of added) known.add(id);
      lastId = page.at(-1)?.id ?? lastId;
      if (isAnew) state.update((now) => ({ ...now, status: 'ready', messages: added }));
      else if (added.length > 0) state.update((now) => ({ ...now, messages: [...now.messages, ...added] }));
      // A server that repeats itself would be read for ever.
      if (page.length < PAGE_SIZE || added.length === 0) return;
    }
  }

  /** Reads likewise, and rejects when that fails: then nobody knows what is there. */
  async function look(): Promise<void> {
    waiting += 1;
    try {
      await inTurn(readOn);
    } catch (error) {
      if (state.get().status === 'loading') state.update((now) => ({ ...now, status: 'failed' }));
      throw error;
    } finally {
      waiting -= 1;
    }
  }

  /** Never rejects: a read that fails leaves what is shown, and the next one makes up for it. */
  const read = () => look().catch(noop);

  return {
    state,
    look,
    read,
    /** For the clock, which need not queue behind a slow read. */
    poll: () => (waiting === 0 ? read() : undefined),
  };
}
