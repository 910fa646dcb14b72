import { createEmitter } from '@/lib/createEmitter';

import { besideAnotherApp } from './fakeApp';
import { fakePermissions } from './fakePermissions';

interface Place {
  latitude: number;
  longitude: number;
}

const MILAN: Place = { latitude: 45.4642, longitude: 9.19 };

const moves = createEmitter<Place>();

type Task = (report: { data: { locations: unknown[] }; error: null }) => Promise<void>;
let task: Task | undefined;
let isReporting = false;
let mayStart = true;
let place: Place | null = MILAN;
let hasNetworkProvider = true;
let dialogs = 0;

const fixAt = (where: Place) => ({
  coords: { ...where, accuracy: 5, heading: null, speed: null },
  timestamp: Date.now(),
});

async function switchOn() {
  if (place && hasNetworkProvider) return;
  dialogs += 1;
  await besideAnotherApp();
  throw new Error('Location settings are not satisfied');
}

export const fakeLocation = {
  controls: {
    /** Null switches the location service off. */
    moveTo(next: Place | null) {
      place = next;
      if (next) moves.emit(next);
    },
    /** Switches off what finds a place without GPS. The member says no to switching it on again. */
    useGpsOnly: () => void (hasNetworkProvider = false),
    /** How often the phone has asked for the location service to be switched on. */
    dialogs: () => dialogs,
    /** Whether the background service runs. */
    isReporting: () => isReporting,
    refuseBackground: () => void (mayStart = false),
    /** What the service does every few seconds, also with the app in the background. */
    report: async (where = MILAN) =>
      isReporting ? task?.({ data: { locations: [fixAt(where)] }, error: null }) : undefined,
  },
  reset() {
    place = MILAN;
    hasNetworkProvider = true;
    dialogs = 0;
    isReporting = false;
    mayStart = true;
  },
  modules: {
    'expo-task-manager': {
      defineTask: (_name: string, run: Task) => void (task = run),
    },
    'expo-location': {
      async startLocationUpdatesAsync() {
        if (!mayStart) throw new Error('Foreground service cannot be started');
        isReporting = true;
      },
      stopLocationUpdatesAsync: async () => void (isReporting = false),
      hasStartedLocationUpdatesAsync: async () => isReporting,
      Accuracy: { Balanced: 3, High: 4 },
      requestForegroundPermissionsAsync: fakePermissions.requestLocation,
      getForegroundPermissionsAsync: async () => ({ granted: fakePermissions.holdsLocation() }),
      enableNetworkProviderAsync: switchOn,
      async getCurrentPositionAsync({ mayShowUserSettingsDialog = true }) {
        // It asks within the call, and does not try GPS after a no.
        if (mayShowUserSettingsDialog) await switchOn();
        if (place) return fixAt(place);
        throw new Error('Location services are off');
      },
      watchPositionAsync: async (_options: unknown, listener: (fix: unknown) => void) => ({
        remove: moves.subscribe((where) => listener(fixAt(where))),
      }),
    },
  },
};
