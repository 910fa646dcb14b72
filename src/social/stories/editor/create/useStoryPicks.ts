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
  const pick = useSubmit((run: () => Promise<PickedMedia[]>, onFailure?: () => void) =>
    run().then(onPicked, onFailure),
  );
  const complain = () => toast.show(strings.somethingWentWrong);

  async function prepare(asset: PickedAsset | null | undefined) {
    return asset ? [await buildStoryMedia(asset, setProgress).finally(() => setProgress(undefined))] : [];
  }

  const fromLibrary = async (kind: 'mixed' | 'video') =>
    prepare((await pickers.pickFromLibrary({ kind, quality: 1 }))?.[0]);

  async function severalPhotos() {
    const photos = await pickers.pickFromLibrary({ kind: 'photo', limit: MAX_QUEUED_PHOTOS, quality: 0.95 });
    return (photos ?? []).map(toPhotoMedia);
  }

  return {
    progress,
    shoot: (kind: 'photo' | 'video') =>
      pick.submit(async () => prepare(await pickers.capture({ kind, quality: 1 }))),
    pickAny: () => pick.submit(() => fromLibrary('mixed')),
    pickVideo: () => pick.submit(() => fromLibrary('video'), complain),
    pickSeveral: () => pick.submit(severalPhotos, complain),
  };
}

export type StoryPicks = ReturnType<typeof useStoryPicks>;
