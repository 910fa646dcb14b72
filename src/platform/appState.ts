import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

export type AppStatus = 'active' | 'inactive' | 'background';

// The state is unknown for a moment at launch, when the app is on its way to the front.
const toStatus = (state: unknown): AppStatus =>
  state === 'background' || state === 'inactive' ? state : 'active';

export const appState = {
  current: (): AppStatus => toStatus(AppState.currentState),

  subscribe: (listener: (status: AppStatus) => void): (() => void) => {
    const subscription = AppState.addEventListener('change', (state) => listener(toStatus(state)));
    return () => subscription.remove();
  },
};

/** Waits until the app is in front. Android drops a prompt that is asked for behind another app, and never answers it. */
export function whenActive(): Promise<void> {
  if (appState.current() === 'active') return Promise.resolve();
  return new Promise((resolve) => {
    const stop = appState.subscribe((status) => {
      if (status !== 'active') return;
      stop();
      resolve();
    });
  });
}

const DRAWING_MS = 3000;

/**
 * Waits until a screen that is opening has had the time to load and draw, for what the member does not wait for. It
 * never waits longer than the app is in front: afterwards a phone may end it at any moment.
 */
export function whenDrawn(): Promise<void> {
  if (appState.current() !== 'active') return Promise.resolve();
  return new Promise((resolve) => {
    function end() {
      clearTimeout(timer);
      stop();
      resolve();
    }
    const timer = setTimeout(end, DRAWING_MS);
    const stop = appState.subscribe((status) => status === 'active' || end());
  });
}

export function useAppState(): AppStatus {
  return useSyncExternalStore(appState.subscribe, appState.current);
}
