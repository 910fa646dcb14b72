import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

import type { EditableMedia, EditResult } from './filter/MediaEdit';
import { loadSkiaModules } from './loadSkiaModules';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    /** An item of the composer, which is changed in place, or any media, whose caller merges the result. */
    MediaFilterEditor:
      | { index: number }
      | {
          media: EditableMedia;
          filtersOnly?: boolean;
          /** For a photo that goes where no music goes along. */
          withoutMusic?: boolean;
          onDone?: (result: EditResult) => void;
        };
    /** `onSave` gets a PNG data address. */
    EditImagePage: { uri: string; onSave?: (dataAddress: string) => void };
  }
}

export const routes: Routes = {
  [screens.mediaFilterEditor]: { load: async () => (await loadSkiaModules()).MediaFilterEditor },
  [screens.editImagePage]: { load: async () => (await loadSkiaModules()).EditImagePage },
};
