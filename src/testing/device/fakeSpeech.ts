interface Spoken {
  text: string;
  language?: string;
  voice?: string;
  rate?: number;
  onDone?: () => void;
}

const controls = {
  voices: [] as { identifier: string; name: string; language: string; quality: string }[],
  /** Every sentence that was begun. */
  spoken: [] as Spoken[],
  /** The newest sentence ends, or the one at `index`. */
  finish(index?: number) {
    controls.spoken.at(index ?? -1)?.onDone?.();
  },
};

export const fakeSpeech = {
  controls,
  reset: () => void Object.assign(controls, { voices: [], spoken: [] }),
  modules: {
    'expo-speech': {
      getAvailableVoicesAsync: async () => controls.voices,
      speak: (text: string, options: Omit<Spoken, 'text'>) => void controls.spoken.push({ text, ...options }),
      stop: async () => {},
    },
  },
};
