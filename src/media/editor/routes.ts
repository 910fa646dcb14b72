import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';
import { loadSkia } from '@/platform/skia';

import type { EditableMedia, EditResult } from './filter/MediaEdit';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    /** An item of the composer, which is changed in place, or any media, whose caller merges the result. */
    MediaFilterEditor:
      | { index: number }
      | { media: EditableMedia; filtersOnly?: boolean; onDone?: (result: EditResult) => void };
    /** `onSave` gets a PNG data address. */
    EditImagePage: { uri: string; onSave?: (dataAddress: string) => void };
  }
}

async function loadEditors() {
  await loadSkia();
  return import('./skiaScreens');
}

export const routes: Routes = {
  [screens.mediaFilterEditor]: { load: async () => (await loadEditors()).MediaFilterEditor },
  [screens.editImagePage]: { load: async () => (await loadEditors()).EditImagePage },
};
