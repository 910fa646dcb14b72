import { compact, noop } from 'es-toolkit';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { files } from '@/platform/files';
import type { FormFile } from '@/platform/transfer';

import { pickPhotos, type PhotoSource } from './pickPhotos';

interface Options {
  /** After the kind in a file's name. */
  suffix?: string;
  /** From 0 to 1. */
  quality?: number;
}

/** The photos of documents picked in this visit, by kind. None stays on the phone after it. */
export function useDocumentPhotos<Kind extends string>({ suffix = '', quality = 0.7 }: Options = {}) {
  const [photos, setPhotos] = useState<Partial<Record<Kind, FormFile>>>({});
  const sending = useRef<Promise<unknown>>(undefined);

  const discard = useEffectEvent(() => {
    const uris = compact(Object.values<FormFile | undefined>(photos)).map(({ uri }) => uri);
    void Promise.resolve(sending.current).then(() => Promise.all(uris.map((uri) => files.remove(uri))), noop);
  });
  useEffect(() => () => discard(), []);

  return {
    photos,
    async pick(kind: Kind, source?: PhotoSource) {
      const [photo] = await pickPhotos(() => kind.toLowerCase() + suffix, {
        source,
        facing: kind === 'SELFIE' ? 'front' : 'back',
        quality,
      });
      if (photo) setPhotos((now) => ({ ...now, [kind]: photo }));
    },
    /** Keeps the files until they have been sent, even when the member leaves meanwhile. */
    whileSending<Answer>(work: Promise<Answer>): Promise<Answer> {
      sending.current = work.catch(noop);
      return work;
    },
  };
}
