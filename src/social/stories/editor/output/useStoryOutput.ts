/*
 * Builds the finished story for sharing or for the gallery. Both go through one `job`, which also
 * turns a failure into a toast. Layers that are not interactive and drawn strokes exist only on
 * the canvas, so the canvas is captured as a picture and passed to `buildStory`.
 */
import { type RefObject, useState } from 'react';
import type { ViewInstance } from 'react-native';

import { saveToGallery } from '@/core/media/localFiles';
import { usePack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import { captureView } from '@/platform/viewCapture';
import { storyEditorStrings } from '@/social/stories/editor/storyEditorStrings';
import { isVideoWork, type StoryWork } from '@/social/stories/editor/StoryWork';
import { EXPORT_W } from '@/social/stories/layers/canvas';
import { isInteractive } from '@/social/stories/layers/layerRules';
import { toast } from '@/ui/toast';

import { buildStory } from './buildStory';
import { type StoryPublishPayload, toPublishPayload } from './StoryPublishPayload';

const nextFrame = () => new Promise((resolve) => requestAnimationFrame(resolve));

async function captureOverlay(view: ViewInstance | null, aspect: number): Promise<string> {
  // The error ends in the toast of the job that asked for the capture.
  if (!view) throw new Error('The canvas is not on screen');
  // One frame to draw the canvas without its selection frame, and one to show it.
  await nextFrame();
  await nextFrame();
  // The aspect is width over height: at 0.5 the picture is twice as high as it is wide.
  return captureView(view, { size: { width: EXPORT_W, height: Math.round(EXPORT_W / aspect) } });
}

/** Share and Download, one build at a time. */
export function useStoryOutput(
  work: StoryWork,
  aspect: number,
  overlay: RefObject<ViewInstance | null>,
  onPublish: (payload: StoryPublishPayload) => void,
) {
  const strings = usePack(storyEditorStrings);
  const [isCapturing, setCapturing] = useState(false);
  const job = useSubmit((run: () => Promise<void>, failureText: string) =>
    run().catch(() => toast.show(failureText)),
  );

  async function build() {
    // `every` is also true of an empty list, so an undecorated story skips the capture too.
    if (work.strokes.length === 0 && work.layers.every(isInteractive)) return buildStory(work);
    setCapturing(true);
    // The flag falls as soon as the capture ends, well or badly, and before the build starts.
    return buildStory(work, await captureOverlay(overlay.current, aspect).finally(() => setCapturing(false)));
  }

  // A failed build rejects before `onPublish` is reached.
  const share = async () => onPublish(toPublishPayload(work, await build(), aspect));

  async function download() {
    if (isVideoWork(work)) {
      // The video's own file is saved, without the layers or the drawing.
      await saveToGallery(work.media.path, 'video', work.media.fileName);
      toast.show(strings.seSavedVideo, toast.LONG);
    } else {
      const { path, fileName } = await build();
      await saveToGallery(path, 'photo', fileName);
      toast.show(strings.seSaved);
    }
  }

  return {
    job,
    isCapturing,
    share: () => job.submit(share, strings.seExportError),
    download: () => job.submit(download, strings.seSaveError),
  };
}
