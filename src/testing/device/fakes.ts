/*
 * Gathers the fakes of the device into one record, each under a short name. `installDevice.ts`
 * walks through it, mocks what each lists in `modules` and runs each `reset` after every test, so
 * a fake that is not entered here is neither installed nor reset.
 */
import { fakeApp } from './fakeApp';
import { fakeCiphers } from './fakeCiphers';
import { fakeCompression } from './fakeCompression';
import { fakeAlerts, fakeToasts } from './fakeDialogs';
import { fakeFiles } from './fakeFiles';
import { fakeLinks } from './fakeLinks';
import { fakeLocation } from './fakeLocation';
import { fakeNotifications } from './fakeNotifications';
import { fakePermissions } from './fakePermissions';
import { fakePhone } from './fakePhone';
import { fakePickers } from './fakePickers';
import { fakePlayers } from './fakePlayers';
import { fakeRoom } from './fakeRoom';
import { fakeSecureStore } from './fakeSecureStore';
import { fakeApps, fakeSharing, fakeStoreReview } from './fakeSharing';
import { fakeSkia } from './fakeSkia';
import { fakeSpeech } from './fakeSpeech';
import { fakeStorage } from './fakeStorage';

interface Fake {
  /** What a test sees as `device.<name>`. */
  controls: unknown;
  /** Runs after every test. */
  reset: () => void;
  /** The native packages that it stands in for. */
  modules: Record<string, object>;
}

/**
 * `satisfies` checks each entry against `Fake` but keeps the exact type of its `controls`; an
 * annotation would turn them into `unknown`. `missingApps` mocks nothing itself: its set is read
 * by the modules of `shared`.
 */
export const fakes = {
  alerts: fakeAlerts,
  app: fakeApp,
  ciphers: fakeCiphers,
  compression: fakeCompression,
  files: fakeFiles,
  links: fakeLinks,
  location: fakeLocation,
  missingApps: fakeApps,
  notifications: fakeNotifications,
  permissions: fakePermissions,
  phone: fakePhone,
  pickers: fakePickers,
  players: fakePlayers,
  room: fakeRoom,
  secureStore: fakeSecureStore,
  shared: fakeSharing,
  skia: fakeSkia,
  speech: fakeSpeech,
  storage: fakeStorage,
  storeReview: fakeStoreReview,
  toasts: fakeToasts,
} satisfies Record<string, Fake>;
