import { extraScreens } from '@/navigation/extraScreens';
import type { Routes } from '@/navigation/Routes';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    /** The title and the artist show until the track has loaded. */
    MusicSoundPage: { trackId: number | string; title?: string; artist?: string };
  }
}

export const routes: Routes = {
  [extraScreens.musicSoundPage]: { load: async () => (await import('./SoundPage')).SoundPage },
};
