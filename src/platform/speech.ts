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
  /** However it ended. */
  onEnd: () => void;
}

export interface PhoneSpeech {
  listVoices: () => Promise<SpeechVoice[]>;
  speak: (utterance: Utterance) => void;
  stop: () => Promise<void>;
}

export const speech: PhoneSpeech = {
  listVoices: Speech.getAvailableVoicesAsync,
  speak: ({ text, onEnd, ...options }) =>
    Speech.speak(text, { ...options, onDone: onEnd, onStopped: onEnd, onError: onEnd }),
  stop: Speech.stop,
};
