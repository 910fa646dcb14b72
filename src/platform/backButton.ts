import { BackHandler } from 'react-native';

export interface BackButton {
  /** The newest handler is asked first; answering true keeps the press from the others. */
  subscribe: (handler: () => boolean) => () => void;
  /**
   * What a press does when no handler takes it. Only the browser needs this: on Android the
   * navigation container listens to the button itself.
   */
  setDefault: (handler: () => void) => void;
  exitApp: () => void;
}

export const backButton: BackButton = {
  subscribe(handler) {
    const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
    return () => subscription.remove();
  },
  setDefault() {},
  exitApp: () => BackHandler.exitApp(),
};
