import type { Routes } from '@/navigation/Routes';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    /** The signed-in member's own profile without `userId`. */
    corvinProfile: { userId?: string } | undefined;
    corvinEditProfile: undefined;
  }
}

export const routes: Routes = {};
