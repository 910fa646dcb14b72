import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    CorvXHome: undefined;
    CorvXRide: { id: string | number };
    CorvXRides: undefined;
  }
}

export const routes: Routes = {
  [screens.corvXHome]: {},
  [screens.corvXRide]: {},
  [screens.corvXRides]: {},
};
