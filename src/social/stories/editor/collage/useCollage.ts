/*
 * Holds the chosen photos and their layout, and turns the collage on screen into a PNG file.
 * `toggle` and `markLoaded` gather the state; `build` waits until the photos have loaded, captures
 * the view and passes the result to `onDone`.
 */
import { delay } from 'es-toolkit';
import { type RefObject, useState } from 'react';
import type { ViewInstance } from 'react-native';

import type { PickedMedia } from '@/core/media/PickedMedia';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import { compression } from '@/platform/compression';
import { captureView } from '@/platform/viewCapture';
import { savePng } from '@/social/stories/editor/output/savePng';
import { storyEditorStrings } from '@/social/stories/editor/storyEditorStrings';
import { toast } from '@/ui/toast';

import { type CollageLayout, layoutsFor, MAX_COLLAGE_PHOTOS, MIN_COLLAGE_PHOTOS } from './collageLayouts';

const LOAD_WAIT_MS = 4000;
const LOAD_POLL_MS = 100;
const PAINT_WAIT_MS = 180;

async function captureCollage(
  canvas: RefObject<ViewInstance | null>,
  isLoaded: () => boolean,
): Promise<PickedMedia> {
  // Looks every 100 ms and gives up after 40 waits, or 4 seconds. The capture then goes ahead with
  // whatever is drawn, so one photo that fails to load can't block it for good.
  for (let waited = 0; waited < LOAD_WAIT_MS && !isLoaded(); waited += LOAD_POLL_MS)
    await delay(LOAD_POLL_MS);
  // A photo that has loaded may not be painted yet.
  await delay(PAINT_WAIT_MS);
  // The view can go away during the waits, for instance when the sheet is closed.
  if (!canvas.current) throw new Error('The collage is not on screen');
  const path = await savePng(await captureView(canvas.current));
  const { width, height } = await compression.imageSize(path);
  return {
    path,
    width,
    height,
    type: 'image/png',
    mediaType: 'image',
    fileName: `collage-${Date.now()}.png`,
  };
}

export function useCollage(canvas: RefObject<ViewInstance | null>, onDone: (collage: PickedMedia) => void) {
  const strings = usePack(storyEditorStrings);
  const [selection, setSelection] = useState<string[]>([]);
  const [layout, setLayout] = useState<CollageLayout>('cols');
  // A set changed in place, since a loaded photo needs no new render. It stays the same object
  // throughout, so a running `build` sees photos that load while it waits.
  const [loaded] = useState(() => new Set<string>());

  function toggle(uri: string) {
    if (selection.includes(uri)) {
      // The photo's view goes away with the choice, so if it is chosen again its new load has to
      // be waited for.
      loaded.delete(uri);
      setSelection(selection.filter((other) => other !== uri));
    } else if (selection.length < MAX_COLLAGE_PHOTOS) {
      setSelection([...selection, uri]);
      // The state still holds the old selection here, hence the + 1. Each added photo resets the
      // layout to the usual one for the new count: a third brings `grid3L`, even after `rows` was
      // picked for two. One photo has no layouts listed, so it gets `cols`.
      setLayout(layoutsFor(selection.length + 1)[0] ?? 'cols');
    } else toast.show(fill(strings.collageMax, { n: MAX_COLLAGE_PHOTOS }));
  }

  const build = useSubmit(
    async () => {
      if (selection.length < MIN_COLLAGE_PHOTOS) toast.show(strings.collageMin);
      else onDone(await captureCollage(canvas, () => selection.every((uri) => loaded.has(uri))));
    },
    () => toast.show(strings.collageError),
  );

  return { selection, layout, setLayout, toggle, build, markLoaded: (uri: string) => void loaded.add(uri) };
}
