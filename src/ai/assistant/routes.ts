import { extraScreens } from '@/navigation/extraScreens';
import type { Routes } from '@/navigation/Routes';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    /** A question is sent once, as soon as the stored chat shows. */
    CorvAI: { question?: string } | undefined;
  }
}

export const routes: Routes = {
  [extraScreens.corvAi]: { load: async () => (await import('./CorvAiScreen')).CorvAiScreen },
};
