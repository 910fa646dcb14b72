import { type RefObject, useEffect, useState } from 'react';

import { track } from '@/config/analytics/track';
import { useInterval } from '@/lib/useInterval';
import { useIsMounted } from '@/lib/useIsMounted';
import { useSubmit } from '@/lib/useSubmit';
import {
  type Extras,
  type LocalMedia,
  openTextPost,
  reportCaptureFailure,
} from '@/media/camera/openComposer';
import type { CameraHandle } from '@/platform/camera/CameraViewProps';

import type { CaptureSettings } from './captureSettings';

const TICK_MS = 1000;

export interface Surroundings {
  /** Off while another screen lies over the camera. */
  isInView: boolean;
  onCaptured: (media: LocalMedia, extras: Extras) => void;
}

/** What the shutter does: the self-timer, photos, and recordings up to the chosen length. */
export function useShutter(
  camera: RefObject<CameraHandle | null>,
  isReady: boolean,
  settings: CaptureSettings,
  { isInView, onCaptured }: Surroundings,
) {
  const { mode, lengthSec, selfTimerSec, speed, music } = settings;
  const [countdown, setCountdown] = useState<number | null>(null);

  // Leaving the screen ends a recording too, and that one is not wanted.
  const isWanted = useIsMounted();
  const reportFailure = () => isWanted() && reportCaptureFailure();

  const photo = useSubmit(async () => {
    const taken = await camera.current?.takePhoto();
    if (taken && isWanted()) onCaptured(taken, { music });
  }, reportFailure);

  const recording = useSubmit(async () => {
    track('TIKTOK_CAMERA_RECORD_START');
    const clip = await camera.current?.record();
    if (clip && isWanted()) onCaptured(clip, { music, speed: speed === 1 ? undefined : speed });
  }, reportFailure);

  const stop = () => camera.current?.stopRecording();
  // The timer lives exactly as long as its recording, however that ends.
  useInterval(stop, recording.busy ? lengthSec * 1000 : null);
  // What there is when a call comes is kept.
  const isInterrupted = recording.busy && !isInView;
  useEffect(() => {
    if (isInterrupted) camera.current?.stopRecording();
  }, [isInterrupted, camera]);

  function capture() {
    if (isReady) (mode === 'photo' ? photo : recording).submit();
  }

  useInterval(
    () => {
      const left = (countdown ?? 0) - 1;
      setCountdown(left > 0 ? left : null);
      if (left === 0) capture();
    },
    countdown === null ? null : TICK_MS,
  );

  function onShutter() {
    if (recording.busy) stop();
    else if (countdown !== null) return;
    else if (mode === 'text') openTextPost();
    else if (selfTimerSec > 0) setCountdown(selfTimerSec);
    else capture();
  }

  return {
    onShutter,
    countdown,
    isRecording: recording.busy,
    isBusy: recording.busy || photo.busy,
    isIdle: countdown === null && !recording.busy,
  };
}
