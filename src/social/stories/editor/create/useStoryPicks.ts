/*
 * Runs each way through the phone's camera and library as one submit, and hands the result to
 * onPicked as a list. A picker that was dismissed gives an empty list. The state tells the page
 * how far a compression is, and whether it is that of a film just taken.
 */
import { useState } from 'react';

import type { PickedMedia } from '@/core/media/PickedMedia';
import { usePack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import { cameraStrings } from '@/media/camera/cameraStrings';
import { type PickedAsset, pickers } from '@/platform/pickers';
import { toast } from '@/ui/toast';

import { buildStoryMedia, toPhotoMedia } from './storyMedia';

const MAX_QUEUED_PHOTOS = 10;

/** The ways to a photo or video through the phone's own camera and picker. */
export function useStoryPicks(onPicked: (media: PickedMedia[]) => void) {
  const strings = usePack(cameraStrings);
  /** While a video is being compressed. */
  const [progress, setProgress] = useState<number>();
  const [isFilmed, setFilmed] = useState(false);
  // onFailure catches only what run throws, not an error from onPicked. Where none is given, the
  // error goes on to useSubmit.
  const pick = useSubmit((run: () => Promise<PickedMedia[]>, onFailure?: () => void) =>
    run().then(onPicked, onFailure),
  );
  const complain = () => toast.show(strings.somethingWentWrong);

  async function prepare(asset: PickedAsset | null | undefined) {
    // The progress is cleared on failure too, or the loader would stay over the page. A photo
    // never sets it.
    return asset ? [await buildStoryMedia(asset, setProgress).finally(() => setProgress(undefined))] : [];
  }

  async function film() {
    const taken = await pickers.capture({ kind: 'video', quality: 1 });
    // Null means that the camera was closed without a film, so there is nothing to lose by going
    // back.
    setFilmed(taken !== null);
    const prepared = await prepare(taken).finally(() => setFilmed(false));
    return prepared.map((media) => ({ ...media, isOnlyHere: true }));
  }

  // One item is wanted, so the first of the list is taken, and a dismissed picker gives undefined,
  // which prepare turns into an empty list.
  const fromLibrary = async (kind: 'mixed' | 'video') =>
    prepare((await pickers.pickFromLibrary({ kind, quality: 1 }))?.[0]);

  // These photos skip buildStoryMedia, so they aren't compressed here and show no progress.
  async function severalPhotos() {
    const photos = await pickers.pickFromLibrary({ kind: 'photo', limit: MAX_QUEUED_PHOTOS, quality: 0.95 });
    return (photos ?? []).map(toPhotoMedia);
  }

  return {
    progress,
    /** While that is a film that was taken just now. */
    isFilmed,
    shoot: () => pick.submit(async () => prepare(await pickers.capture({ quality: 1 }))),
    film: () => pick.submit(film),
    pickAny: () => pick.submit(() => fromLibrary('mixed')),
    pickVideo: () => pick.submit(() => fromLibrary('video'), complain),
    pickSeveral: () => pick.submit(severalPhotos, complain),
  };
}

export type StoryPicks = ReturnType<typeof useStoryPicks>;
