/*
 * Ties the family screens to the params they take and to the modules that draw them. Merging into
 * RouteParams lets the params be typed here, next to the table, whose loaders import a screen's
 * module when called and not along with the table.
 */
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    EditRelations: undefined;
    EditServices: undefined;
    RelationRequests: undefined;
    /** `category` is chosen from the start. */
    ServiceSearch: { category?: string } | undefined;
    /** `code` is put into the child's field. */
    Family: { code?: string } | undefined;
    /**
     * Both ids are required, so unlike the search this screen has no form without params.
     */
    FamilyChild: { childId: string; linkId: string; username?: string };
  }
}

/**
 * The screens are named exports, so each loader picks its component out of the imported module.
 */
export const routes: Routes = {
  [screens.editRelations]: {
    load: async () => (await import('./relations/EditRelationsScreen')).EditRelationsScreen,
  },
  [screens.editServices]: {
    load: async () => (await import('./services/EditServicesScreen')).EditServicesScreen,
  },
  [screens.relationRequests]: {
    load: async () => (await import('./relations/RelationRequestsScreen')).RelationRequestsScreen,
  },
  [screens.serviceSearch]: {
    load: async () => (await import('./services/ServiceSearchScreen')).ServiceSearchScreen,
  },
  [screens.family]: { load: async () => (await import('./supervision/FamilyScreen')).FamilyScreen },
  [screens.familyChild]: {
    load: async () => (await import('./supervision/FamilyChildScreen')).FamilyChildScreen,
  },
};
