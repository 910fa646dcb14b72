import { clamp, difference, memoize } from 'es-toolkit';

import { createStore, type Store } from '@/lib/createStore';

export interface PendingMedia {
  path: string;
  /** The MIME type. */
  type: string;
  fileName: string;
  isVideo: boolean;
  width?: number;
  height?: number;
}

interface Tray {
  items: readonly PendingMedia[];
  activeSlot: number;
}

/** By member and room, so that they are still there after a look elsewhere or at another account, as the text is. */
const trayOf = memoize((_key: string): Store<Tray> => createStore<Tray>({ items: [], activeSlot: 0 }));

/** The photos and videos that wait in the composer, and the selected one. */
export function createTray(roomId: string, meId: string) {
  const state = trayOf(`${meId}/${roomId}`);

  function changeItems(change: (items: readonly PendingMedia[]) => readonly PendingMedia[]) {
    const items = change(state.get().items);
    state.set({ items, activeSlot: clamp(state.get().activeSlot, 0, Math.max(0, items.length - 1)) });
  }

  return {
    state,
    addPending: (added: readonly PendingMedia[]) => changeItems((items) => [...items, ...added]),
    /** Takes the place of the photo that it was made from, or joins the tray if that was sent meanwhile. */
    putEdited: (path: string, edited: PendingMedia) =>
      changeItems((items) => {
        const slot = items.findIndex((item) => item.path === path);
        return slot < 0 ? [...items, edited] : items.with(slot, edited);
      }),
    remove: (slot: number) => changeItems((items) => items.filter((_, index) => index !== slot)),
    clear: (taken = state.get().items) => changeItems((items) => difference(items, taken)),
    select: (activeSlot: number) => state.update((now) => ({ ...now, activeSlot })),
  };
}
