import { createEmitter } from '@/lib/createEmitter';
import type { AppStatus } from '@/platform/appState';

import { reactNativeModule } from './reactNativeModule';

export const statusChanges = createEmitter<AppStatus>();
const reload = jest.fn(async () => {});
let backHandlers: (() => boolean)[] = [];
let isCovered = true;
let update = { isAvailable: false, isRollBackToEmbedded: false };

const AppState = {
  currentState: 'active',
  addEventListener: (type: string, listener: (status: AppStatus) => void) => ({
    remove: type === 'change' ? statusChanges.subscribe(listener) : () => {},
  }),
};

export const isInFront = () => AppState.currentState === 'active';

/** The system's own questions are apps of their own, and take the front for as long as they are open. */
export async function besideAnotherApp() {
  if (!isInFront()) return;
  fakeApp.controls.setState('background');
  await Promise.resolve();
  fakeApp.controls.setState('active');
}

export const fakeApp = {
  controls: {
    setState(status: AppStatus) {
      AppState.currentState = status;
      statusChanges.emit(status);
    },
    /** Answers whether a handler took the press. */
    pressBack: () => backHandlers.some((handler) => handler()),
    reload,
    /** Whether the launch picture still hides whatever is drawn. */
    isCovered: () => isCovered,
    /** The server takes the last update back, which is not a new one. */
    takeBackUpdate: () => void (update = { isAvailable: false, isRollBackToEmbedded: true }),
  },

  reset() {
    AppState.currentState = 'active';
    isCovered = true;
    update = { isAvailable: false, isRollBackToEmbedded: false };
    reload.mockClear();
  },

  modules: {
    ...reactNativeModule('AppState/AppState', AppState),
    ...reactNativeModule('Utilities/BackHandler', {
      exitApp() {},
      addEventListener(_type: string, handler: () => boolean) {
        backHandlers = [handler, ...backHandlers];
        return { remove: () => void (backHandlers = backHandlers.filter((other) => other !== handler)) };
      },
    }),
    'expo-updates': {
      isEnabled: true,
      checkForUpdateAsync: async () => update,
      fetchUpdateAsync: async () => ({ isNew: false }),
      reloadAsync: reload,
    },
    'expo-splash-screen': { preventAutoHideAsync: async () => true, hide: () => void (isCovered = false) },
  },
};
