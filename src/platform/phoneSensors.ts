import { requireOptionalNativeModule } from 'expo';

interface SensorEvents {
  onChange: { isNear: boolean };
  onUnplugged: object;
}

/** The app's own native module, in `modules/proximity`. It senses only while somebody listens. */
const sensors = requireOptionalNativeModule<{
  addListener: <Name extends keyof SensorEvents>(
    event: Name,
    listener: (event: SensorEvents[Name]) => void,
  ) => { remove: () => void };
}>('Proximity');

/** Tells of one kind of event until the returned function is called. */
export function phoneSensors<Name extends keyof SensorEvents>(
  event: Name,
  listener: (event: SensorEvents[Name]) => void,
): () => void {
  const subscription = sensors?.addListener(event, listener);
  return () => subscription?.remove();
}
