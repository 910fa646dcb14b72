/*
 * Supplies empty sample parameters for the account settings routes, which take none.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  Settings: {},
  NotificationPreferences: {},
  EditProfile: {},
  editEmail: {},
  EditPassword: {},
  ChangeRegion: {},
  AppLanguage: {},
  PostSettings: {},
  StoriesSettings: {},
};
