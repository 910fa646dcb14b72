import type { PickedMedia } from '@/core/media/PickedMedia';
import { loadSkia } from '@/platform/skia';
import { isVideoWork, type StoryWork } from '@/social/stories/editor/StoryWork';

import { savePng } from './savePng';

async function loadExport() {
  await loadSkia();
  return import('./exportPhotoStory');
}

async function buildPhoto({ media, base, background }: StoryWork, overlay?: string): Promise<PickedMedia> {
  const { exportPhotoStory } = await loadExport();
  const frame = await exportPhotoStory({ basePath: media.path, transform: base, background, overlay });
  return { ...frame, type: 'image/jpeg', mediaType: 'image', fileName: `story-${Date.now()}.jpg` };
}

async function buildVideo({ media }: StoryWork, overlay?: string): Promise<PickedMedia> {
  const plain = media.thumbnailUrl || media.originalThumbnailUrl;
  if (!overlay) return { ...media, thumbnailUrl: plain, overlayPath: undefined };
  const thumbnailUrl =
    plain &&
    (await loadExport()
      .then(({ composeOverImage }) => composeOverImage(plain, overlay))
      // A cover without the texts is no reason to hold the story back.
      .catch(() => plain));
  return { ...media, thumbnailUrl, overlayPath: await savePng(overlay) };
}

/** A photo is flattened with its overlay. A video keeps its file, and the overlay travels beside it. */
export async function buildStory(work: StoryWork, overlay?: string): Promise<PickedMedia> {
  const built = await (isVideoWork(work) ? buildVideo : buildPhoto)(work, overlay);
  return { ...built, music: work.music ?? undefined };
}
