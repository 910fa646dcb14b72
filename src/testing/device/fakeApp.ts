import { createEmitter } from '@/lib/createEmitter';
import type { AppStatus } from '@/platform/appState';

import { reactNativeModule } from './reactNativeModule';

const statusChanges = createEmitter<AppStatus>();
const reload = jest.fn(async () => {});
let backHandlers: (() => boolean)[] = [];

const AppState = {
  currentState: 'active',
  addEventListener: (type: string, listener: (status: AppStatus) => void) => ({
    remove: type === 'change' ? statusChanges.subscribe(listener) : () => {},
  }),
};

export const isInFront = () => AppState.currentState === 'active';

export const fakeApp = {
  controls: {
    setState(status: AppStatus) {
      AppState.currentState = status;
      statusChanges.emit(status);
    },
    /** Answers whether a handler took the press. */
    pressBack: () => backHandlers.some((handler) => handler()),
    reload,
  },

  reset() {
    AppState.currentState = 'active';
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
      checkForUpdateAsync: async () => ({ isAvailable: false }),
      fetchUpdateAsync: async () => ({ isNew: false }),
      reloadAsync: reload,
    },
    'expo-splash-screen': { preventAutoHideAsync: async () => true, hide() {} },
  },
};
