/*
 * Keeps one audio player for the current source and follows its position. The source is empty
 * while the app is not in front or a call is open, and each change of it releases the old player
 * before another is made. The player sits in a ref, so volume and clip start can change without
 * rebuilding it.
 */
import { useEffect, useEffectEvent, useRef } from 'react';

import { getPack } from '@/i18n/usePack';
import { useStore } from '@/lib/useStore';
import { useAppState } from '@/platform/appState';
import { type AudioPlayer, type PlaybackStatus, audioPlayback } from '@/platform/audio/audioPlayback';
import { audioSessionGuard } from '@/platform/video/audioSessionGuard';
import { toast } from '@/ui/toast';

import { clipProgress } from './musicClip';
import { musicStrings } from './musicStrings';

interface Options {
  volume?: number;
  /** Keeps the preview inside this part of the track. */
  clip?: { startSec: number; clipSec: number };
  onProgress?: (progress: number) => void;
  onFailed?: () => void;
}

/** Plays `url` over and over, for as long as it is given, the app is in front and no call is open. */
export function useTrackPreview(
  url: string | undefined,
  { volume = 1, clip, onProgress, onFailed }: Options,
) {
  const player = useRef<AudioPlayer>(undefined);
  const isInCall = useStore(audioSessionGuard);
  const source = useAppState() === 'active' && !isInCall ? url : undefined;
  const startSec = clip?.startSec ?? 0;

  // An effect event sees the newest clip and callbacks, so moving the clip does not restart the
  // player.
  const follow = useEffectEvent(({ positionMs }: PlaybackStatus) => {
    if (!clip) return;
    const progress = clipProgress(positionMs / 1000, startSec, clip.clipSec);
    // Null progress sends the player back to the clip's start, which makes the clip repeat, and is
    // reported as 0.
    if (progress === null) void player.current?.seek(startSec * 1000);
    onProgress?.(progress ?? 0);
  });

  const fail = useEffectEvent(() => {
    toast.show(getPack(musicStrings).musicLoadError);
    onFailed?.();
  });

  useEffect(() => {
    if (!source) return undefined;
    const created = audioPlayback.createPlayer(source, {
      loop: true,
      onStatus: (status) => follow(status),
      onError: () => fail(),
    });
    player.current = created;
    created.play();
    return () => {
      // Cleared before the release, so that a late status finds no player to seek.
      player.current = undefined;
      created.release();
    };
  }, [source]);

  // Effects run in the order written, so the player already exists when this one and the next run.
  // Both depend on the source, because a new player needs the volume and the start again.
  useEffect(() => player.current?.setVolume(volume), [source, volume]);
  useEffect(() => void player.current?.seek(startSec * 1000), [source, startSec]);
}
