import { useEffect } from 'react';

import { documents } from '@/platform/documents';
import type { StoredDocument } from '@/platform/documents/Documents';

const followed = new Map<string, StoredDocument | null>();

/**
 * Keeps these documents at hand while their room is open. What is written there then shows at once, and is kept in a
 * tunnel, because nobody has to ask the server for them first.
 */
export function useFollowed(paths: readonly string[]): void {
  const key = paths.join('\n');
  useEffect(() => {
    const all = key ? key.split('\n') : [];
    const stops = all.map((path) => documents.watch(path, (document) => followed.set(path, document)));
    return () => {
      stops.forEach((stop) => stop());
      all.forEach((path) => followed.delete(path));
    };
  }, [key]);
}

/** A document of the open room, or any other. */
export async function getFollowed(path: string): Promise<StoredDocument | null> {
  const known = followed.get(path);
  return known === undefined ? documents.get(path) : known;
}
