import { extraScreens } from '@/navigation/extraScreens';
import { holdsNavigator } from '@/navigation/routeLayout';
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

const EmptyScreen = () => null;

/** Takes the place of every topic's routes in a test of the shell alone. */
export const plainRoutes: Routes = Object.fromEntries(
  [...Object.values(screens), ...Object.values(extraScreens)]
    .filter((name) => !holdsNavigator(name))
    .map((name) => [name, { load: async () => EmptyScreen }]),
);
