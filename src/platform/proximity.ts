import { requireOptionalNativeModule } from 'expo';

export interface Proximity {
  /** Tells whether the sensor is covered, until the returned function is called. Silent without a sensor. */
  watch: (listener: (isNear: boolean) => void) => () => void;
}

/** The app's own native module, in `modules/proximity`. It senses only while somebody listens. */
const sensor = requireOptionalNativeModule<{
  addListener: (event: 'onChange', listener: (change: { isNear: boolean }) => void) => { remove: () => void };
}>('Proximity');

export const proximity: Proximity = {
  watch(listener) {
    const subscription = sensor?.addListener('onChange', ({ isNear }) => listener(isNear));
    return () => subscription?.remove();
  },
};
