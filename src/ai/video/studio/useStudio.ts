/*
 * Holds the studio's state and runs the way from picking sources to the finished order. Picks go
 * through one submission and the order through another, which is told to come after the first. On
 * generating, the sources are uploaded one by one, their addresses go into the order, and success
 * opens the result screen. Failures of that run become the error text.
 */
import { useState } from 'react';

import { orderAiVideo, videos } from '@/ai/video/aiJobs';
import { aiVideoStrings } from '@/ai/video/aiVideoStrings';
import { voiceLangOf } from '@/ai/video/voiceLangOf';
import { useMake } from '@/core/sending/useMake';
import { startUploadRun } from '@/core/upload/uploadRun';
import { useLanguage } from '@/i18n/appLanguage';
import { usePack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';
import { extraScreens } from '@/navigation/extraScreens';
import { navigate } from '@/navigation/navigate';
import { useRouteParams } from '@/navigation/useRouteParams';

import { generationError } from './generationError';
import { pickClip, pickMontage, pickPhoto } from './pickSources';
import { buildOrder, isReadyToGenerate, MAX_MONTAGE_ITEMS, sourcesOf, type StudioWork } from './StudioWork';
import { uploadSource } from './uploadSource';

/** What the member enters in the studio, and the order that it becomes. */
export function useStudio() {
  const strings = usePack(aiVideoStrings);
  const language = useLanguage();
  const { mode, productId, photo, music } = useRouteParams(extraScreens.aiVideoStudio) ?? {};
  // Names this piece of work by what the screen was opened with, and is shared by the maker, the
  // typed input and the submission. It takes the photo's path and the track's id, not the objects.
  const what = ['ai video', mode, productId, photo?.path, music?.trackId];
  const make = useMake(videos, what);
  const [stage, setStage] = useState<'upload' | 'send'>();
  const [errorText, setErrorText] = useState<string>();
  // The route's values fill the first state; without a mode the studio opens on animating a photo.
  const [work, setWork] = useTyped<StudioWork>(what, () => ({
    mode: mode ?? 'animate',
    photo,
    items: [],
    productId,
    prompt: '',
    aspect: '9:16',
    durationSec: 5,
    music: music ?? null,
    hasVoice: false,
    voiceText: '',
    voiceLang: voiceLangOf(language),
    voiceGender: 'female',
  }));
  // Merges into the latest work and not that of the render, since a picker can return long after
  // the tap that opened it.
  const change = (part: Partial<StudioWork>) => setWork((now) => ({ ...now, ...part }));

  async function choosePhoto() {
    const picked = await pickPhoto();
    if (picked) change({ photo: picked });
  }

  async function chooseClip() {
    const picked = await pickClip();
    // Closing the picker keeps the earlier clip and any error text.
    if (!picked) return;
    setErrorText(picked === 'short' ? strings.aivEditTooShort : undefined);
    // Thrown after the message is set, so the pick ends as failed and not as if a clip had been
    // taken. The earlier clip stays in the work.
    if (picked === 'short') throw new Error('The clip is too short');
    change({ clip: picked });
  }

  async function addToMontage() {
    const picked = await pickMontage(MAX_MONTAGE_ITEMS - work.items.length);
    // The room was worked out when the picker opened, for example 2 with 18 items. Items may have
    // changed since, so the joined list is cut to the limit again.
    setWork((now) => ({ ...now, items: [...now.items, ...picked].slice(0, MAX_MONTAGE_ITEMS) }));
  }

  /**
   * A large clip takes a while. A video without it would use up the allowance, also where it cannot be had. A picker that
   * fails says nothing.
   */
  const picking = useSubmit((pick: () => Promise<void>) => pick());

  // Local paths stand in for the addresses, so that an order can be described before anything is
  // uploaded.
  const paths = sourcesOf(work).map(({ path }) => path);

  async function upload() {
    setStage('upload');
    const run = startUploadRun();
    const urls: string[] = [];
    // One after another, which keeps the addresses in the order that `buildOrder` expects. The
    // first failure ends the loop and no order is built.
    for (const source of sourcesOf(work)) urls.push(await uploadSource(source, run));
    setStage('send');
    return buildOrder(work, urls);
  }

  const generation = useSubmit(
    () => {
      setErrorText(undefined);
      // The stage is cleared on success and failure alike, so no progress is left showing.
      // `upload` belongs to the same render as the order beside it, and both therefore describe
      // the same work.
      return orderAiVideo({ order: buildOrder(work, paths), upload }, make).finally(() =>
        setStage(undefined),
      );
    },
    {
      what,
      after: [picking],
      onError: (error) => setErrorText(generationError(error, strings)),
      // Also once the member comes back from another screen: a second video would use up more of the allowance.
      onDone: ({ jobId }) => navigate(extraScreens.aiVideoResult, { jobId, aspect: work.aspect }),
    },
  );

  return {
    work,
    change,
    stage,
    errorText,
    isReady: isReadyToGenerate(work),
    generation,
    // The three picks share one submission, which is also the one that the generation lists in
    // `after`.
    choosePhoto: () => picking.submit(choosePhoto),
    chooseClip: () => picking.submit(chooseClip),
    addToMontage: () => picking.submit(addToMontage),
  };
}

/**
 * Derived from the hook, so a field added to its result reaches the sections without a second
 * declaration.
 */
export type Studio = ReturnType<typeof useStudio>;
