/*
 * Connects the account settings screens to the navigation, once for the compiler and once for the
 * running app. The type part names each route and its parameters, and the table gives each screen
 * a loader. A new screen needs an entry in both.
 */
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

/**
 * Merges into the interface that the whole app shares, so other code can navigate to these routes
 * with checked names. `undefined` means that a route takes no parameters.
 */
declare module '@/navigation/RouteParams' {
  interface RouteParams {
    Settings: undefined;
    NotificationPreferences: undefined;
    EditProfile: undefined;
    editEmail: undefined;
    EditPassword: undefined;
    ChangeRegion: undefined;
    AppLanguage: undefined;
    PostSettings: undefined;
    StoriesSettings: undefined;
  }
}

/**
 * Each import sits inside a function, so a screen's module is loaded when its loader is called and
 * not with this table.
 */
export const routes: Routes = {
  [screens.Settings]: { load: async () => (await import('./overview/Settings')).Settings },
  [screens.NotificationPreferences]: {
    load: async () => (await import('./notifications/NotificationSettings')).NotificationSettings,
  },
  [screens.editProfile]: { load: async () => (await import('./profile/EditProfile')).EditProfile },
  [screens.editEmail]: { load: async () => (await import('./credentials/EditEmail')).EditEmail },
  [screens.editPassword]: { load: async () => (await import('./credentials/EditPassword')).EditPassword },
  [screens.changeRegion]: {
    load: async () => (await import('./locale/ChangeRegionScreen')).ChangeRegionScreen,
  },
  [screens.appLanguage]: { load: async () => (await import('./locale/LanguageScreen')).LanguageScreen },
  [screens.postSettings]: {
    load: async () => (await import('./content/PostSettingsScreen')).PostSettingsScreen,
  },
  [screens.storiesSettings]: {
    load: async () => (await import('./content/StoriesSettingsScreen')).StoriesSettingsScreen,
  },
};
