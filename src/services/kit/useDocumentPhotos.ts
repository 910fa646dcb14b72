import { noop } from 'es-toolkit';
import { useEffect, useRef, useState } from 'react';

import type { What } from '@/lib/underWay';
import { useAtStake } from '@/lib/useAtStake';
import { useIsMounted } from '@/lib/useIsMounted';
import { files } from '@/platform/files';
import type { FormFile } from '@/platform/transfer';

import { pickPhotos, type PhotoSource } from './pickPhotos';
import { sentForms } from './sentForms';
import { usePreparing } from './usePreparing';

interface Options {
  /** After the kind in a file's name. */
  suffix?: string;
  /** From 0 to 1. */
  quality?: number;
}

/** The photos of documents picked in this visit, by kind. None stays on the phone after it. */
export function useDocumentPhotos<Kind extends string>(
  what: What,
  { suffix = '', quality = 0.7 }: Options = {},
) {
  const [photos, setPhotos] = useState<Partial<Record<Kind, FormFile>>>({});
  useAtStake(what, photos, 'documents');
  const sending = useRef<Promise<unknown>>(undefined);
  /** Also those that were replaced or removed. */
  const taken = useRef<string[]>([]);
  const isHere = useIsMounted();
  const { state: preparing, prepare } = usePreparing();

  useEffect(
    () => () =>
      void Promise.resolve(sending.current)
        .then(() => Promise.all(taken.current.map((uri) => files.remove(uri))))
        .catch(noop),
    [],
  );

  return {
    photos,
    /** Whatever sends them waits for it. */
    preparing,
    pick: (kind: Kind, source?: PhotoSource) =>
      prepare(async () => {
        const [photo] = await pickPhotos(() => kind.toLowerCase() + suffix, {
          source,
          facing: kind === 'SELFIE' ? 'front' : 'back',
          quality,
        });
        if (!photo) return;
        if (!isHere()) return files.remove(photo.uri);
        taken.current.push(photo.uri);
        setPhotos((now) => ({ ...now, [kind]: photo }));
      }),
    remove: (kind: Kind) =>
      setPhotos((now) => {
        const others = { ...now };
        delete others[kind];
        return others;
      }),
    /** Keeps the files until they have been sent, even when the member leaves meanwhile. */
    async whileSending(work: Promise<unknown>) {
      sending.current = work.catch(noop);
      await work;
      sentForms.update((count) => count + 1);
    },
  };
}
