/*
 * Carries out what a member can do with a video: save it, order it again, publish it as a story or
 * post it. The page submits the name of an action, which is noted and then looked up and awaited.
 * Ordering again can yield the params of a new job, and the result screen is then replaced by that
 * job's; saving and publishing end in a toast. Posting runs outside the submit, as it just opens
 * another screen with the file.
 */
import { useState } from 'react';

import { orderAiVideo, useRequestOfJob } from '@/ai/video/aiJobs';
import type { AiVideoJob } from '@/ai/video/AiVideo';
import { aiVideoError } from '@/ai/video/aiVideoError';
import { aiVideoStrings } from '@/ai/video/aiVideoStrings';
import { openAiVideoStudio } from '@/ai/video/openAiVideo';
import { readFailure } from '@/core/http/readFailure';
import { aiVideoName } from '@/core/media/aiVideoName';
import { saveToGallery } from '@/core/media/localFiles';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { extraScreens } from '@/navigation/extraScreens';
import { navigate, replace } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { confirmAlert } from '@/platform/confirmAlert';
import { newStories } from '@/social/stories/newStories';
import { outcomeText } from '@/ui/screen/outcomeText';
import { toast } from '@/ui/toast';

/**
 * Tested on the failure's message in any letter case: "Permission denied" gets the text about
 * access, "Network error" the general one.
 */
const REFUSED_PERMISSION = /denied|permission|not authorized|limited/i;

const fileOf = ({ jobId, videoUrl = '', thumbUrl }: AiVideoJob) => ({
  url: videoUrl,
  mimetype: 'video/mp4',
  filename: aiVideoName(jobId),
  ...(thumbUrl && { thumbnailUrl: thumbUrl }),
});

const publish = (job: AiVideoJob) =>
  newStories.begin()({
    what: job.jobId,
    prepare: () => ({ content: '', files: [fileOf(job)], tagUserIds: [] }),
  });

/** What the member can do with a video. One action runs at a time. */
export function useResultActions(job: AiVideoJob) {
  const strings = usePack(aiVideoStrings);
  const { cancel } = useStrings();
  const order = useRequestOfJob(job.jobId);
  const [action, setAction] = useState<'save' | 'again' | 'story'>();

  const actions = {
    async save() {
      const { url, filename } = fileOf(job);
      try {
        await saveToGallery(url, 'video', filename);
        toast.show(strings.aivSaved);
      } catch (error) {
        const isRefused = REFUSED_PERMISSION.test(readFailure(error).message);
        toast.show(isRefused ? strings.aivSaveDenied : strings.aivSaveFail);
      }
    },
    async again() {
      // Without the remembered request the same video cannot be ordered, so the studio opens
      // instead, set to the job's mode if that is known.
      if (!order) return openAiVideoStudio(job.mode && { mode: job.mode });
      try {
        const { jobId } = await orderAiVideo({ order });
        return { jobId, aspect: order.aspect };
      } catch (error) {
        toast.show(aiVideoError(error, strings), toast.LONG);
      }
    },
    async story() {
      // No further screen comes before the story goes out, so the member is asked here.
      const isAgreed = await confirmAlert({
        title: strings.aivStoryConfirmTitle,
        message: strings.aivStoryConfirmText,
        confirmText: strings.aivPublish,
        cancelText: cancel,
      });
      if (!isAgreed) return;
      try {
        // A falsy answer is told as a failure too, though nothing was thrown.
        const isPublished = Boolean(await publish(job));
        toast.show(isPublished ? strings.aivStoryDone : strings.aivStoryFail);
      } catch (error) {
        toast.show(outcomeText(error, strings.aivStoryFail));
      }
    },
  };

  const running = useSubmit(
    async (name: keyof typeof actions) => {
      setAction(name);
      // An action that made no new job answers undefined, which becomes false here; onDone is
      // meant for the params of a new one.
      return (await actions[name]()) ?? false;
    },
    { onDone: (made) => replace(extraScreens.aiVideoResult, made) },
  );

  // The name is not cleared when an action ends, so busy has to hide the old one.
  return {
    /** The one that is running. */
    action: running.busy ? action : undefined,
    running,
    post: () =>
      navigate(screens.createPost, {
        paramsData: { files: [{ ...fileOf(job), aiVideoJobId: job.jobId }] },
        aiVideoJobId: job.jobId,
      }),
  };
}
