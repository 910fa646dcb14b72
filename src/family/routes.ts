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
    FamilyChild: { childId: string; linkId: string; username?: string };
  }
}

export const routes: Routes = {
  [screens.editRelations]: {},
  [screens.editServices]: {},
  [screens.relationRequests]: {},
  [screens.serviceSearch]: {},
  [screens.family]: {},
  [screens.familyChild]: {},
};
