import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

import type { Venue } from './places/Place';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    /** `placeId` is missing for a position that a member sent. */
    PlaceDetail: { placeId?: string | number | null; venue?: Venue };
    /** The point to show: a post's place, or the `venue` that was opened. */
    FennikMap: { lat?: number; lng?: number; place?: string; postId?: string; venue?: Venue } | undefined;
    LocationPicker: undefined;
  }
}

export const routes: Routes = {
  [screens.placeDetail]: { load: async () => (await import('./places/PlaceScreen')).PlaceScreen },
  [screens.fennikMap]: { load: async () => (await import('./nearby/FennikMapScreen')).FennikMapScreen },
  [screens.locationPicker]: {
    load: async () => (await import('./countries/LocationPickerPage')).LocationPickerPage,
  },
};
