import { readFailure } from '@/core/http/readFailure';
import { createStore, type Store } from '@/lib/createStore';
import { wipeDecryptedCache } from '@/news/groups/store/groupFiles';
import type { HiddenGroupMedia } from '@/news/groups/store/HiddenGroup';
import { downloadGroupMedia } from '@/news/groups/store/hiddenGroups';
import { files } from '@/platform/files';

export interface MediaCopy {
  status: 'idle' | 'loading' | 'ready' | 'failed';
  uri?: string;
  /** Larger than its sender said, so it waits for a tap. */
  isTooBig?: boolean;
}

/** What loads by itself is at most this large, whatever its sender said. */
export const MAX_AUTOMATIC_BYTES = 8 * 1024 * 1024;

/** One chat may lie above another, and all keep their copies in one folder. */
const openVisits = new Set<object>();

/** The decrypted attachments of one visit to a chat: each is loaded once, and none stays behind. */
export function createMediaCopies(groupPublicId: string) {
  const copies = new Map<string, Store<MediaCopy>>();

  function copyOf(media: HiddenGroupMedia): Store<MediaCopy> {
    const copy = copies.get(media.blob) ?? createStore<MediaCopy>({ status: 'idle' });
    copies.set(media.blob, copy);
    return copy;
  }

  return {
    copyOf,
    async load(media: HiddenGroupMedia, maxBytes?: number): Promise<void> {
      const copy = copyOf(media);
      const { status, isTooBig } = copy.get();
      if (status === 'loading' || status === 'ready' || (isTooBig && maxBytes)) return;
      copy.set({ status: 'loading' });
      try {
        const uri = await downloadGroupMedia(groupPublicId, media, maxBytes);
        if (openVisits.has(copies)) copy.set({ status: 'ready', uri });
        else await files.remove(uri);
      } catch (error) {
        copy.set({ status: 'failed', isTooBig: readFailure(error).message.includes('TOO_BIG') });
      }
    },
    open: () => void openVisits.add(copies),
    close() {
      openVisits.delete(copies);
      for (const { uri } of [...copies.values()].map((copy) => copy.get()))
        if (uri) files.remove(uri).catch(() => undefined);
      copies.clear();
      if (openVisits.size === 0) void wipeDecryptedCache();
    },
  };
}

export type MediaCopies = ReturnType<typeof createMediaCopies>;
