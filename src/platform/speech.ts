import * as Speech from 'expo-speech';

export interface SpeechVoice {
  identifier: string;
  name: string;
  /** A language tag, such as "it-IT". */
  language: string;
  /** "Enhanced" for the better ones. */
  quality: string;
}

export interface Utterance {
  text: string;
  language: string;
  /** The phone's own choice unless given. */
  voice?: string;
  rate: number;
  /** Spoken or stopped. */
  onEnd: () => void;
  /** The phone cannot speak. */
  onFailed: () => void;
}

export interface PhoneSpeech {
  /** `null` where that says nothing about whether it speaks. */
  listVoices: () => Promise<SpeechVoice[] | null>;
  speak: (utterance: Utterance) => void;
  stop: () => Promise<void>;
}

const LONGEST_START_MS = 5000;
const LONGEST_MS_PER_LETTER = 500;

export const speech: PhoneSpeech = {
  listVoices: Speech.getAvailableVoicesAsync,
  speak({ text, onEnd, onFailed, ...options }) {
    // Once the system has made the app's screen anew, the phone neither speaks nor says so.
    let timer = setTimeout(onFailed, LONGEST_START_MS);
    const end = () => {
      clearTimeout(timer);
      onEnd();
    };
    Speech.speak(text, {
      ...options,
      onStart() {
        clearTimeout(timer);
        timer = setTimeout(onEnd, LONGEST_START_MS + text.length * LONGEST_MS_PER_LETTER);
      },
      onDone: end,
      onStopped: end,
      onError() {
        clearTimeout(timer);
        onFailed();
      },
    });
  },
  stop: Speech.stop,
};
