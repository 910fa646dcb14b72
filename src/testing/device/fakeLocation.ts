import { createEmitter } from '@/lib/createEmitter';

interface Place {
  latitude: number;
  longitude: number;
}

const MILAN: Place = { latitude: 45.4642, longitude: 9.19 };

const moves = createEmitter<Place>();
let place: Place | null = MILAN;

const fixAt = (where: Place) => ({
  coords: { ...where, accuracy: 5, heading: null, speed: null },
  timestamp: Date.now(),
});

export const fakeLocation = {
  controls: {
    /** Null switches the location service off. */
    moveTo(next: Place | null) {
      place = next;
      if (next) moves.emit(next);
    },
  },
  reset: () => void (place = MILAN),
  modules: {
    'expo-location': {
      Accuracy: { Balanced: 3, High: 4 },
      async getCurrentPositionAsync() {
        if (!place) throw new Error('Location services are off');
        return fixAt(place);
      },
      watchPositionAsync: async (_options: unknown, listener: (fix: unknown) => void) => ({
        remove: moves.subscribe((where) => listener(fixAt(where))),
      }),
    },
  },
};
