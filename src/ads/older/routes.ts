/*
 * Ties the names of the ad screens to the components that draw them, and declares that these
 * screens take no parameters. A load function imports its module when it is called, not at
 * start-up, and picks one named export out of it. Where several screens live in one module, a
 * small helper holds the import that they share.
 */
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

const catalogue = () => import('./CataloguePage');
const emptyBoxes = () => import('./EmptyBoxScreens');

/**
 * Merges these names into the app's shared parameter list; undefined means that a screen is opened
 * without parameters.
 */
declare module '@/navigation/RouteParams' {
  interface RouteParams {
    AdsManager: undefined;
    AdsHomepage: undefined;
    MessagePage: undefined;
    AdsFennikPage: undefined;
    AdsZibboPage: undefined;
    AddGetInTouch: undefined;
    MainAdvBoxScreen: undefined;
    CoreAdvBoxScreen: undefined;
    TextAdvBoxScreen: undefined;
    AdvCustomiseScreen: undefined;
    MainAdvPreviewScreen: undefined;
  }
}

/**
 * Key and export may differ in spelling: AdsHomepage loads AdsHomePage, and MessagePage loads
 * AdsMessagePage.
 */
export const routes: Routes = {
  [screens.AdsManager]: { load: async () => (await import('./AdsManager')).AdsManager },
  [screens.AdsHomepage]: { load: async () => (await catalogue()).AdsHomePage },
  [screens.MessagePage]: { load: async () => (await catalogue()).AdsMessagePage },
  [screens.AdsFennikPage]: { load: async () => (await catalogue()).AdsFennikPage },
  [screens.AdsZibboPage]: { load: async () => (await catalogue()).AdsZibboPage },
  [screens.AddGetInTouch]: { load: async () => (await import('./AddGetInTouch')).AddGetInTouch },
  [screens.MainAdvBoxScreen]: { load: async () => (await import('./MainAdvBoxScreen')).MainAdvBoxScreen },
  [screens.CoreAdvBoxScreen]: { load: async () => (await emptyBoxes()).CoreAdvBoxScreen },
  [screens.TextAdvBoxScreen]: { load: async () => (await emptyBoxes()).TextAdvBoxScreen },
  [screens.AdvCustomiseScreen]: {
    load: async () => (await import('./AdvCustomiseScreen')).AdvCustomiseScreen,
  },
  [screens.MainAdvPreviewScreen]: {
    load: async () => (await import('./MainAdvPreviewScreen')).MainAdvPreviewScreen,
  },
};
