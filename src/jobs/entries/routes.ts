/*
 * Adds the params of the two entry editors to the shared RouteParams type and maps each screen to
 * its loader. An editor's module is imported when its load is called, not when the routes are
 * read.
 */
import type { CorvInEducation, CorvInExperience } from '@/jobs/client/CorvInProfile';
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    /** A new entry unless one is given. */
    corvinEditExperience: { experience?: CorvInExperience } | undefined;
    corvinEditEducation: { education?: CorvInEducation } | undefined;
  }
}

export const routes: Routes = {
  [screens.corvinEditExperience]: {
    load: async () => (await import('./EditExperienceScreen')).EditExperienceScreen,
  },
  [screens.corvinEditEducation]: {
    load: async () => (await import('./EditEducationScreen')).EditEducationScreen,
  },
};
