import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

export const routes: Routes = {
  [screens.yourAsset]: { stack: screens.menu },
  [screens.market]: { stack: screens.menu },
};
