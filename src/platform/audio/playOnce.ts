import { audioPlayback, type SoundSource } from './audioPlayback';

/** Plays a short sound, and answers the function that stops it. */
export function playOnce(source: SoundSource, { volume, limitMs }: { volume: number; limitMs: number }) {
  let isOver = false;
  const timer = setTimeout(stop, limitMs);
  const player = audioPlayback.createPlayer(source, { volume, onEnd: stop, onError: stop });

  function stop() {
    clearTimeout(timer);
    if (!isOver) player.release();
    isOver = true;
  }

  player.play();
  return stop;
}
