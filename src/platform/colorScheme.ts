import { Appearance } from 'react-native';

export type ColorScheme = 'dark' | 'light';

/** The phone's own scheme, as long as the app's is "auto". */
export function getPhoneColorScheme(): ColorScheme {
  return Appearance.getColorScheme() === 'dark' ? 'dark' : 'light';
}

/** Makes the system's own dialogs and pickers match the app. */
export function setAppColorScheme(scheme: ColorScheme | 'auto'): void {
  try {
    Appearance.setColorScheme(scheme);
  } catch {
    // A browser has no such override, and the app's own colours do not depend on it.
  }
}
