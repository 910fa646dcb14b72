import { fakeApp } from './fakeApp';
import { fakeAlerts, fakeToasts } from './fakeDialogs';
import { fakeLinks } from './fakeLinks';
import { fakePhone } from './fakePhone';
import { fakeSecureStore } from './fakeSecureStore';
import { fakeStorage } from './fakeStorage';

interface Fake {
  /** What a test sees as `device.<name>`. */
  controls: unknown;
  /** Runs after every test. */
  reset: () => void;
  /** The native packages that it stands in for. */
  modules: Record<string, object>;
}

export const fakes = {
  alerts: fakeAlerts,
  app: fakeApp,
  links: fakeLinks,
  phone: fakePhone,
  secureStore: fakeSecureStore,
  storage: fakeStorage,
  toasts: fakeToasts,
} satisfies Record<string, Fake>;
