/*
 * Holds the state of the gallery page and decides what a tap on an item does. Outside select mode
 * a video goes on to the system picker and a photo to cropping; in select mode a tap adds or
 * removes a photo. Both the system picker and Next end in the composer.
 */
import { useState } from 'react';

import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import { cameraStrings } from '@/media/camera/cameraStrings';
import { type LocalMedia, openComposer, reportCaptureFailure } from '@/media/camera/openComposer';
import { compression } from '@/platform/compression';
import type { GalleryItem } from '@/platform/gallery';
import { pickers } from '@/platform/pickers';
import { toast } from '@/ui/toast';

import { useRecentMedia } from './useRecentMedia';

const MAX_PHOTOS = 10;
const MAX_SIDE_PX = 2560;

async function preparePhoto({ uri, width, height }: GalleryItem): Promise<LocalMedia> {
  // A photo that can't be compressed goes on as it is, so that one failure does not reject the
  // whole batch in Next.
  const smaller = await compression
    .compressImage(uri, { maxWidth: MAX_SIDE_PX, maxHeight: MAX_SIDE_PX, quality: 1 })
    // The library's own file is only larger.
    .catch(() => ({ uri }));
  return { uri: smaller.uri, width, height };
}

export function useGalleryPicker() {
  const strings = usePack(cameraStrings);
  const library = useRecentMedia();
  /** The chosen photos in their order, or null outside select mode. */
  const [selection, setSelection] = useState<GalleryItem[] | null>(null);
  const [croppingUri, setCroppingUri] = useState<string>();

  const systemPicker = useSubmit((kind: 'video' | 'mixed') => pickers.pickFromLibrary({ kind }), {
    isStep: true,
    onError: reportCaptureFailure,
    // A missing result becomes an empty list, for which the composer does not open.
    onDone: (picked) => openComposer(picked ?? []),
  });

  // `Promise.all` returns the photos in the order in which they were chosen, whichever is ready
  // first.
  const next = useSubmit(() => Promise.all((selection ?? []).map(preparePhoto)), {
    isStep: true,
    onError: reportCaptureFailure,
    onDone(prepared) {
      openComposer(prepared);
      setSelection(null);
    },
  });

  // Removal is tested before the limit, so with 10 photos chosen a tap can still take one out,
  // while a new one only brings up the toast.
  function toggle(chosen: GalleryItem[], item: GalleryItem) {
    if (item.kind === 'video') toast.show(strings.selectPhotosOnly);
    else if (chosen.some(({ id }) => id === item.id)) setSelection(chosen.filter(({ id }) => id !== item.id));
    else if (chosen.length < MAX_PHOTOS) setSelection([...chosen, item]);
    else toast.show(fill(strings.selectMax, { n: MAX_PHOTOS }));
  }

  function press(item: GalleryItem) {
    if (selection) toggle(selection, item);
    else if (item.kind === 'video') systemPicker.submit('video');
    else setCroppingUri(item.uri);
  }

  return {
    library,
    selection,
    croppingUri,
    next,
    sending: [systemPicker, next],
    press,
    // Leaving select mode drops the choice; entering it again starts from an empty list.
    toggleSelecting: () => setSelection(selection ? null : []),
    stopCropping: () => setCroppingUri(undefined),
    openSystemPicker: () => systemPicker.submit('mixed'),
  };
}
