/*
 * Ties the seller team's screens to their parameters and to the code that draws them. The types
 * and the loaders are separate lists, so a new screen needs an entry in both.
 */
import type { Id } from '@/lib/sameId';
import type { StoreRecord } from '@/market/store/StoreRecord';
import { extraScreens } from '@/navigation/extraScreens';
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

/**
 * Merges these entries into the shared RouteParams interface; undefined marks a screen that takes
 * no parameters.
 */
declare module '@/navigation/RouteParams' {
  interface RouteParams {
    StoreTeam: { storeId: Id };
    MyTeams: undefined;
    StoreSales: { storeId: Id };
    followerStore: { store: StoreRecord };
    /** The second name wins when both are given. */
    customerOrders: { customerId?: Id; customer_Id?: Id };
  }
}

/**
 * Each import runs inside load, so a screen's module is not fetched until its loader is called.
 */
export const routes: Routes = {
  [screens.storeTeam]: { load: async () => (await import('./members/StoreTeamScreen')).StoreTeamScreen },
  [screens.myTeams]: { load: async () => (await import('./members/MyTeamsScreen')).MyTeamsScreen },
  [screens.storeSales]: { load: async () => (await import('./sales/StoreSalesScreen')).StoreSalesScreen },
  [screens.followerStore]: {
    stack: extraScreens.sellerHome,
    load: async () => (await import('./followers/FollowerStore')).FollowerStore,
  },
  [screens.customerOrders]: {
    load: async () => (await import('./customerOrders/CustomerOrder')).CustomerOrder,
  },
};
