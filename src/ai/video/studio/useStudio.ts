import { useState } from 'react';

import { orderAiVideo } from '@/ai/video/aiJobs';
import { aiVideoStrings } from '@/ai/video/aiVideoStrings';
import { voiceLangOf } from '@/ai/video/voiceLangOf';
import { startUploadRun } from '@/core/upload/uploadRun';
import { useLanguage } from '@/i18n/appLanguage';
import { usePack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import { extraScreens } from '@/navigation/extraScreens';
import { navigate } from '@/navigation/navigate';
import { useMoveOn } from '@/navigation/useMoveOn';
import { useRouteParams } from '@/navigation/useRouteParams';

import { generationError } from './generationError';
import { pickClip, pickMontage, pickPhoto } from './pickSources';
import { buildOrder, isReadyToGenerate, MAX_MONTAGE_ITEMS, sourcesOf, type StudioWork } from './StudioWork';
import { uploadSource } from './uploadSource';

/** What the member enters in the studio, and the order that it becomes. */
export function useStudio() {
  const strings = usePack(aiVideoStrings);
  const moveOn = useMoveOn();
  const language = useLanguage();
  const { mode, productId, photo, music } = useRouteParams(extraScreens.aiVideoStudio) ?? {};
  const [stage, setStage] = useState<'upload' | 'send'>();
  const [errorText, setErrorText] = useState<string>();
  const [work, setWork] = useState<StudioWork>(() => ({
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
  const change = (part: Partial<StudioWork>) => setWork((now) => ({ ...now, ...part }));

  async function choosePhoto() {
    const picked = await pickPhoto();
    if (picked) change({ photo: picked });
  }

  async function chooseClip() {
    const picked = await pickClip();
    if (!picked) return;
    setErrorText(picked === 'short' ? strings.aivEditTooShort : undefined);
    if (picked !== 'short') change({ clip: picked });
  }

  async function addToMontage() {
    const picked = await pickMontage(MAX_MONTAGE_ITEMS - work.items.length);
    setWork((now) => ({ ...now, items: [...now.items, ...picked].slice(0, MAX_MONTAGE_ITEMS) }));
  }

  const generation = useSubmit(
    async () => {
      setErrorText(undefined);
      setStage('upload');
      const run = startUploadRun();
      const urls: string[] = [];
      for (const source of sourcesOf(work)) urls.push(await uploadSource(source, run));
      setStage('send');
      const { jobId } = await orderAiVideo(buildOrder(work, urls));
      setStage(undefined);
      // Also once the member comes back from another screen: a second video would use up more of the allowance.
      moveOn(() => navigate(extraScreens.aiVideoResult, { jobId, aspect: work.aspect }));
    },
    (error) => {
      setStage(undefined);
      setErrorText(generationError(error, strings));
    },
  );

  return {
    work,
    change,
    stage,
    errorText,
    isReady: isReadyToGenerate(work),
    generate: generation.submit,
    busy: generation.busy,
    choosePhoto,
    chooseClip,
    addToMontage,
  };
}

export type Studio = ReturnType<typeof useStudio>;
