import { phoneSensors } from '@/platform/phoneSensors';

export const earphones = {
  /** Tells that what was heard in earphones would now be heard by everybody, until the returned function is called. */
  onUnplugged: (listener: () => void): (() => void) => phoneSensors('onUnplugged', listener),
};
