import { clamp } from 'es-toolkit';

import { createStore } from '@/lib/createStore';

export interface PendingMedia {
  path: string;
  /** The MIME type. */
  type: string;
  fileName: string;
  isVideo: boolean;
  width?: number;
  height?: number;
}

/** The photos and videos that wait in the composer, and the selected one. */
export function createTray() {
  const state = createStore<{ items: readonly PendingMedia[]; activeSlot: number }>({
    items: [],
    activeSlot: 0,
  });

  function changeItems(change: (items: readonly PendingMedia[]) => readonly PendingMedia[]) {
    const items = change(state.get().items);
    state.set({ items, activeSlot: clamp(state.get().activeSlot, 0, Math.max(0, items.length - 1)) });
  }

  return {
    state,
    addPending: (added: readonly PendingMedia[]) => changeItems((items) => [...items, ...added]),
    replace: (slot: number, next: PendingMedia) =>
      changeItems((items) => items.map((item, index) => (index === slot ? next : item))),
    remove: (slot: number) => changeItems((items) => items.filter((_, index) => index !== slot)),
    clear: () => changeItems(() => []),
    select: (activeSlot: number) => state.update((now) => ({ ...now, activeSlot })),
  };
}
