import { useEffect } from 'react';

import { documents } from '@/platform/documents';
import type { StoredDocument } from '@/platform/documents/Documents';

type Followed = Map<string, StoredDocument | null>;

/** Of each open room by itself: one can lie over another of the same chat. */
const open = new Set<Followed>();

/**
 * Keeps these documents at hand while their room is open. What is written there then shows at once, and is kept in a
 * tunnel, because nobody has to ask the server for them first.
 */
export function useFollowed(paths: readonly string[]): void {
  const key = paths.join('\n');
  useEffect(() => {
    const followed: Followed = new Map();
    open.add(followed);
    const stops = (key ? key.split('\n') : []).map((path) =>
      documents.watch(path, (document) => followed.set(path, document)),
    );
    return () => {
      stops.forEach((stop) => stop());
      open.delete(followed);
    };
  }, [key]);
}

/** A document of an open room, or any other. */
export async function getFollowed(path: string): Promise<StoredDocument | null> {
  const known = [...open].find((followed) => followed.has(path));
  return known ? (known.get(path) ?? null) : documents.get(path);
}
