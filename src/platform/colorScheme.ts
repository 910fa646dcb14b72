import { Appearance } from 'react-native';

export type ColorScheme = 'dark' | 'light';

/** The phone's own scheme. The app's override outlives a reload and would hide it, so that is lifted first. */
export function getPhoneColorScheme(): ColorScheme {
  setAppColorScheme('auto');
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
