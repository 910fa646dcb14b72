import { Vibration } from 'react-native';

export interface PhoneVibration {
  /** Off, on, off and so on, in milliseconds, over and over until `stop`. */
  ring: (pattern: readonly number[]) => void;
  once: (durationMs: number) => void;
  stop: () => void;
}

export const vibration: PhoneVibration = {
  ring: (pattern) => Vibration.vibrate([...pattern], true),
  once: (durationMs) => Vibration.vibrate(durationMs),
  stop: () => Vibration.cancel(),
};
