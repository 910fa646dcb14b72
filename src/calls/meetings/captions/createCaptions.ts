/*
 * Runs a member's subtitles in one meeting: the language asked of the service, the lines on show
 * and the sentences read aloud. A choice goes to the service first and enters `state` only once
 * accepted. Messages from the room then pass through `hear` to the lines and, if they are finished
 * translations, to the reader. `turn` and `isOver` are checked after each wait for the service or
 * a voice, so that late answers change nothing.
 */
import { hasGivenWay, onRoomsChange } from '@/calls/room/giveWay';
import { codeOf } from '@/core/http/readFailure';
import { createStore } from '@/lib/createStore';
import type { MediaRoom, RoomMessage } from '@/platform/mediaRoom/MediaRoom';

import {
  applyCaption,
  CAPTION_TOPIC,
  type CaptionLang,
  type CaptionLine,
  CAPTIONS_IDENTITY,
  parseCaption,
  translationOf,
} from './captions';
import {
  loadCaptionLang,
  loadCaptionVoice,
  saveCaptionLang,
  saveCaptionVoice,
  setCaptionLang,
} from './captionsApi';
import { createCaptionReader } from './createCaptionReader';
import { findVoice } from './findVoice';
import { TEST_SENTENCES } from './testSentences';

const RETRY_MS = 2000;
const CLEAR_MS = 6000;
/**
 * Past 500 ids only the newest 200 stay, so 501 become 200 and the list is not cut again at the
 * next change.
 */
const MAX_DROPPED = 500;
const KEPT_DROPPED = 200;

export interface CaptionState {
  /** `null` while the subtitles are off. */
  lang: CaptionLang | null;
  /** Somebody's speech is being written down, whether this member reads it or not. */
  isActive: boolean;
  /**
   * A choice is on its way to the service. False while a retry is waiting.
   */
  isBusy: boolean;
  wantsVoice: boolean;
  /** The phone does not speak, or not this language. */
  isVoiceMissing: boolean;
}

export type Captions = ReturnType<typeof createCaptions>;

/** The subtitles are read aloud, and so not shown. */
export const isSpeakingOn = ({ lang, wantsVoice, isVoiceMissing }: CaptionState) =>
  lang !== null && wantsVoice && !isVoiceMissing;

interface Options {
  room: MediaRoom;
  /** The meeting's. */
  code: string;
  onFailure: (error: unknown) => void;
}

/** A member's subtitles in one meeting. They begin in the language of the last one. */
export function createCaptions({ room, code, onFailure }: Options) {
  const state = createStore<CaptionState>({
    lang: null,
    isActive: false,
    isBusy: false,
    wantsVoice: false,
    isVoiceMissing: false,
  });
  const lines = createStore<readonly CaptionLine[]>([]);
  const reader = createCaptionReader({
    setRoomVolume(volume) {
      // The reader sets 1 whenever it stops, which would make the meeting heard during a call that
      // it has given way to.
      if (!hasGivenWay(room)) room.setVolume(volume);
    },
    onFailed: () => change({ isVoiceMissing: true }),
  });
  // Ids heard since the last change of language. `adopt` moves them to `dropped`.
  const seen = new Set<string>();
  /** Sentences that began in another language, and must not come back. */
  let dropped: string[] = [];
  let retry: ReturnType<typeof setTimeout> | undefined;
  let clearing: ReturnType<typeof setTimeout> | undefined;
  /** The newest choice counts, however late the others end. */
  let turn = 0;
  let isOver = false;

  // Undefined until the room lists the member. `choose` does nothing before that.
  const own = () => room.participants.get().find(({ isLocal }) => isLocal)?.identity;
  const change = (changes: Partial<CaptionState>) => state.update((now) => ({ ...now, ...changes }));

  async function chooseVoice(lang: CaptionLang | null) {
    reader.stop();
    // Only read here, not raised: the search belongs to the choice that started it, and a newer
    // one makes its result void.
    const ownTurn = turn;
    const voice = lang && (await findVoice(lang));
    if (ownTurn !== turn || isOver) return;
    reader.setVoice(voice?.identifier);
    change({ isVoiceMissing: voice?.isMissing ?? false });
  }

  function adopt(lang: CaptionLang | null) {
    // A sentence keeps its id while it grows, so its later messages would otherwise appear among
    // the lines of the new language.
    dropped = [...dropped, ...seen];
    if (dropped.length > MAX_DROPPED) dropped = dropped.slice(-KEPT_DROPPED);
    seen.clear();
    lines.set([]);
    change({ lang });
    void saveCaptionLang(lang);
    void chooseVoice(lang);
  }

  async function choose(lang: CaptionLang | null, isRetry = false) {
    const identity = own();
    if (!identity || isOver) return;
    // A waiting retry belongs to an older choice and would undo this one.
    clearTimeout(retry);
    const ownTurn = ++turn;
    change({ isBusy: true });
    try {
      await setCaptionLang(code, identity, lang);
      if (ownTurn === turn && !isOver) adopt(lang);
    } catch (error) {
      // The first 'not in room' stays quiet and is tried once more. If the retry fails too, that
      // is reported for a language but not for `null`.
      if (ownTurn !== turn || isOver) return;
      // The service enters the room a moment after the member.
      if (codeOf(error) === 'CAPTIONS_NOT_IN_ROOM' && !isRetry)
        retry = setTimeout(() => void choose(lang, true), RETRY_MS);
      else if (!isRetry || lang) onFailure(error);
    } finally {
      // An older request that ends late must not hide that a newer one is still under way.
      if (ownTurn === turn && !isOver) change({ isBusy: false });
    }
  }

  function hear({ topic, text, sender }: RoomMessage) {
    if (topic !== CAPTION_TOPIC || (sender && sender.identity !== CAPTIONS_IDENTITY)) return;
    const message = parseCaption(text);
    if (!message) return;
    // Comes before the check for a language, so `isActive` is kept up to date while the member's
    // own subtitles are off.
    if (message.type === 'status') return change({ isActive: message.active });

    const { lang } = state.get();
    if (!lang || dropped.includes(message.id)) return;
    // Noted even if no line comes of it, so that the sentence is dropped at a change of language
    // all the same.
    seen.add(message.id);
    lines.update((now) => applyCaption(now, message, lang));
    const translation = translationOf(message, lang);
    // An unfinished sentence may still change, and the member needs no voice for their own words
    // or for the language they chose.
    const isForReading =
      message.type === 'final' && message.src !== lang && message.speaker !== own() && !hasGivenWay(room);
    if (translation && isForReading && isSpeakingOn(state.get())) reader.say(translation, lang);
    // Every message that gets this far starts the 6000 ms anew, so the lines vanish only after a
    // pause.
    clearTimeout(clearing);
    clearing = setTimeout(() => lines.set([]), CLEAR_MS);
  }

  async function restore() {
    const [lang, wantsVoice] = await Promise.all([loadCaptionLang(), loadCaptionVoice()]);
    if (isOver) return;
    change({ wantsVoice });
    // Any other `turn` means that the member has chosen meanwhile, and the stored language must
    // not replace that.
    if (lang && turn === 0) await choose(lang);
  }

  return {
    state,
    lines,
    choose: (lang: CaptionLang | null) => void choose(lang),
    setVoice(on: boolean) {
      change({ wantsVoice: on });
      void saveCaptionVoice(on);
      if (!on) reader.stop();
    },
    testVoice() {
      const { lang } = state.get();
      if (!lang) return;
      // Without this the test would wait behind the sentence being read. It speaks even if
      // `wantsVoice` is off.
      reader.stop();
      reader.say(TEST_SENTENCES[lang], lang);
    },
    /** Listens until the returned function is called, for good. */
    start() {
      const stopHearing = room.onMessage(hear);
      // Nothing is read aloud into a call that was answered meanwhile.
      const stopWatching = onRoomsChange(() => {
        // Cuts off the sentence under way; `hear` keeps later ones from the reader.
        if (hasGivenWay(room)) reader.stop();
      });
      void restore();
      return () => {
        // Requests under way are not cancelled. They find this set when they end, and leave the
        // state alone.
        isOver = true;
        clearTimeout(retry);
        clearTimeout(clearing);
        stopHearing();
        stopWatching();
        reader.stop();
      };
    },
  };
}
