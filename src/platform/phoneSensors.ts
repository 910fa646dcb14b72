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
  audioMode: () => number;
}>('Proximity');

/** As Android numbers them. */
const IN_CALL = 2;
const IN_COMMUNICATION = 3;

/** Whether somebody talks on the phone: over its own line, or through an app, which may be this one. */
export function openCall(): 'line' | 'app' | undefined {
  const mode = sensors?.audioMode();
  if (mode === IN_CALL) return 'line';
  return mode === IN_COMMUNICATION ? 'app' : undefined;
}

/** Tells of one kind of event until the returned function is called. */
export function phoneSensors<Name extends keyof SensorEvents>(
  event: Name,
  listener: (event: SensorEvents[Name]) => void,
): () => void {
  const subscription = sensors?.addListener(event, listener);
  return () => subscription?.remove();
}
