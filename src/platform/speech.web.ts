/*
 * Speaks through the browser's speech synthesis or, where that lists no voices, lets a timer pass
 * in place of the sentence so that `onEnd` still comes. An error counts as an end here too, and
 * `onFailed` is not called.
 */
import { recordSandboxCall } from './sandbox/recordSandboxCall';
import type { PhoneSpeech } from './speech';

const MS_PER_LETTER = 60;

let silentSentence: ReturnType<typeof setTimeout> | undefined;

export const speech: PhoneSpeech = {
  async listVoices() {
    const voices = speechSynthesis.getVoices().map(({ voiceURI, name, lang }) => ({
      identifier: voiceURI,
      name,
      language: lang,
      quality: 'Default',
    }));
    // A browser lists them late.
    return voices.length > 0 ? voices : null;
  },
  speak({ text, language, voice, rate, onEnd }) {
    recordSandboxCall('speech', 'speak', text, language, rate);
    const voices = speechSynthesis.getVoices();
    // A browser without voices would never say that it has finished.
    if (voices.length === 0) {
      // A text of 50 letters takes 50 × 60 = 3000 ms, whatever the rate.
      silentSentence = setTimeout(onEnd, text.length * MS_PER_LETTER);
      return;
    }
    const utterance = new SpeechSynthesisUtterance(text);
    // A voice that is not listed becomes `null`, which leaves the choice to the browser.
    Object.assign(utterance, {
      lang: language,
      rate,
      voice: voices.find(({ voiceURI }) => voiceURI === voice) ?? null,
      onend: onEnd,
      onerror: onEnd,
    });
    speechSynthesis.speak(utterance);
  },
  async stop() {
    // Clearing a timer that has run out or was never set does nothing, so `stop` may come at any
    // time.
    clearTimeout(silentSentence);
    speechSynthesis.cancel();
  },
};
