import { speech } from '@/platform/speech';

import type { CaptionLang } from './captions';
import { localeOf } from './findVoice';

const MAX_WAITING = 2;
const RATE = 1.05;
/** While more sentences wait. */
const HURRIED_RATE = 1.2;
const LOWERED_VOLUME = 0.25;

interface Options {
  setRoomVolume: (volume: number) => void;
  /** The phone does not speak after all. */
  onFailed: () => void;
}

/** Reads sentences aloud, one after another, with the room turned down meanwhile. */
export function createCaptionReader({ setRoomVolume, onFailed }: Options) {
  let waiting: { text: string; lang: CaptionLang }[] = [];
  let voice: string | undefined;
  let isSpeaking = false;
  /** Grows at each stop, so that the late end of a stopped sentence is known for one. */
  let turn = 0;

  function next() {
    const sentence = waiting.shift();
    isSpeaking = sentence !== undefined;
    setRoomVolume(isSpeaking ? LOWERED_VOLUME : 1);
    if (!sentence) return;
    const ownTurn = turn;
    let hasEnded = false;
    speech.speak({
      text: sentence.text,
      language: localeOf(sentence.lang),
      voice,
      rate: waiting.length > 0 ? HURRIED_RATE : RATE,
      onEnd() {
        if (hasEnded || ownTurn !== turn) return;
        hasEnded = true;
        next();
      },
      onFailed() {
        if (hasEnded || ownTurn !== turn) return;
        stop();
        onFailed();
      },
    });
  }

  function stop() {
    turn += 1;
    waiting = [];
    isSpeaking = false;
    // Whoever cannot be stopped will end by itself.
    speech.stop().catch(console.warn);
    setRoomVolume(1);
  }

  return {
    setVoice: (identifier: string | undefined) => void (voice = identifier),
    say(text: string, lang: CaptionLang) {
      waiting = [...waiting, { text, lang }].slice(-MAX_WAITING);
      if (!isSpeaking) next();
    },
    stop,
  };
}
