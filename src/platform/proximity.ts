import { phoneSensors } from '@/platform/phoneSensors';

export interface Proximity {
  /** Tells whether the phone is held to the ear, until the returned function is called. Silent without a sensor. */
  watch: (listener: (isNear: boolean) => void) => () => void;
}

export const proximity: Proximity = {
  watch: (listener) => phoneSensors('onChange', ({ isNear }) => listener(isNear)),
};
