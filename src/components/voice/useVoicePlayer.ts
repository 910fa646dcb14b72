import { clamp, noop } from 'es-toolkit';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { createStore } from '@/lib/createStore';
import { useStore } from '@/lib/useStore';
import { appState } from '@/platform/appState';
import { audioPlayback, type AudioPlayer } from '@/platform/audio/audioPlayback';
import { proximity } from '@/platform/proximity';
import { stayAwake } from '@/platform/stayAwake';
import { filmChosen, onHush, voiceGuard } from '@/platform/video/audioSessionGuard';

const RATES = [1, 1.5, 2];

const playingId = createStore<string | null>(null);

/** Gives the sound to one clip, or to none. Every other player stops. */
const setPlaying = playingId.set;

/** Sends the sound to the earpiece while the phone is held to the ear, until the returned function is called. */
function followEar() {
  // If the route cannot be changed, the sound just stays where it is.
  const route = (toEarpiece: boolean) => void audioPlayback.setEarpiece(toEarpiece).catch(noop);
  const stop = proximity.watch(route);
  return () => {
    stop();
    route(false);
  };
}

/** Silences films until the returned function is called, and from one clip to the next. */
function hushFilms() {
  const clip = {};
  voiceGuard.set(clip);
  return () => queueMicrotask(() => voiceGuard.update((current) => (current === clip ? undefined : current)));
}

/** The platform's player exists only while this clip owns the sound. */
export function useVoicePlayer(id: string, uri: string | undefined, recordedMs: number) {
  const isActive = useStore(playingId, (current) => current === id);
  const player = useRef<AudioPlayer>(undefined);
  /** Since the last tap on "Play". */
  const hasBegun = useRef(false);
  const [isPaused, setPaused] = useState(true);
  const [isLoading, setLoading] = useState(false);
  const [positionMs, setPositionMs] = useState(0);
  const [durationMs, setDurationMs] = useState(recordedMs);
  const [rate, setRate] = useState(1);
  const [hasFailed, setFailed] = useState(false);
  const isPlaying = isActive && !isPaused;

  const createPlayer = useEffectEvent((source: string) =>
    audioPlayback.createPlayer(source, {
      isAlone: true,
      onStatus(status) {
        if (status.isPlaying) hasBegun.current = true;
        // The phone stops it by itself, as when the earphones are pulled out.
        else if (hasBegun.current && !status.isBuffering) setPaused(true);
        if (status.isPlaying || status.durationMs > 0) setLoading(false);
        if (Number.isFinite(status.durationMs) && status.durationMs > 0) setDurationMs(status.durationMs);
        setPositionMs(status.positionMs);
      },
      onEnd: () => setPlaying(null),
      onError() {
        setPaused(true);
        setLoading(false);
        setFailed(true);
      },
    }),
  );

  useEffect(() => {
    // A player that has failed stays silent, so the next tap gets another.
    if (!isActive || !uri || hasFailed) return undefined;
    const created = (player.current = createPlayer(uri));
    return () => {
      player.current = undefined;
      created.release();
    };
  }, [isActive, uri, hasFailed]);

  useEffect(() => {
    if (isActive) player.current?.setRate(rate);
  }, [isActive, uri, rate]);

  useEffect(() => {
    if (!isPlaying) return undefined;
    hasBegun.current = false;
    const letFilmsGoOn = hushFilms();
    player.current?.play();
    const stopFollowing = followEar();
    // A display that turns itself off would pause it.
    const letSleep = stayAwake('voice');
    const stopListening = appState.subscribe((status) => status === 'background' && setPaused(true));
    // Whoever is on the line would hear it, or whoever gets the answer that is being recorded.
    const stopAwaitingHush = onHush((isWanted) => isWanted && setPaused(true));
    const stopAwaitingFilms = filmChosen.subscribe(() => setPaused(true));
    return () => {
      player.current?.pause();
      letFilmsGoOn();
      stopFollowing();
      letSleep();
      stopListening();
      stopAwaitingHush();
      stopAwaitingFilms();
    };
  }, [isPlaying, uri]);

  useEffect(() => () => playingId.update((current) => (current === id ? null : current)), [id]);

  return {
    isActive,
    isPlaying,
    isLoading: isPlaying && isLoading,
    positionMs: isActive ? positionMs : 0,
    durationMs,
    rate,
    toggle() {
      setPaused(isPlaying);
      if (isActive && !hasFailed) return;
      setFailed(false);
      setLoading(true);
      setPositionMs(0);
      setPlaying(id);
    },
    seek(fraction: number) {
      if (!isActive || !durationMs) return;
      const targetMs = clamp(fraction, 0, 1) * durationMs;
      setPositionMs(targetMs);
      // After a failed seek the next status puts the position right.
      void player.current?.seek(targetMs).catch(noop);
    },
    nextRate: () => setRate(RATES[RATES.indexOf(rate) + 1] ?? 1),
  };
}
