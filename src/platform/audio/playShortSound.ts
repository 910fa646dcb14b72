import { audioPlayback, type SoundSource } from '@/platform/audio/audioPlayback';

/** Plays an interface sound once, over whatever else is playing. A failure only means silence. */
export function playShortSound(source: SoundSource, volume = 1): void {
  const release = () => player.release();
  const player = audioPlayback.createPlayer(source, { volume, onEnd: release, onError: release });
  player.play();
}
