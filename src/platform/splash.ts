import * as SplashScreen from 'expo-splash-screen';

/** The native launch picture. The browser has none, and the library does nothing there. */
export const splash = {
  keep(): void {
    SplashScreen.preventAutoHideAsync().catch(() => {
      // Already hidden, as after a reload.
    });
  },
  hide: (): void => SplashScreen.hide(),
};
