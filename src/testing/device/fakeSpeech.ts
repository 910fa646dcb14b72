interface Spoken {
  text: string;
  language?: string;
  voice?: string;
  rate?: number;
  onStart?: () => void;
  onDone?: () => void;
  onError?: () => void;
}

const fresh = () => ({
  /** A phone without a speech engine has none, and fails at each sentence. */
  voices: [{ identifier: 'alice', name: 'Alice', language: 'it-IT', quality: 'Default' }],
  /** Once the system has ended the engine, nothing is heard of it again. */
  isShutDown: false,
  /** Every sentence that was begun. */
  spoken: [] as Spoken[],
});

const controls = {
  ...fresh(),
  /** The newest sentence ends, or the one at `index`. */
  finish(index?: number) {
    controls.spoken.at(index ?? -1)?.onDone?.();
  },
};

export const fakeSpeech = {
  controls,
  reset: () => void Object.assign(controls, fresh()),
  modules: {
    'expo-speech': {
      getAvailableVoicesAsync: async () => controls.voices,
      speak(text: string, options: Omit<Spoken, 'text'>) {
        if (controls.isShutDown) return;
        if (controls.voices.length === 0) return void setTimeout(() => options.onError?.(), 0);
        controls.spoken.push({ text, ...options });
        options.onStart?.();
      },
      stop: async () => {},
    },
  },
};
