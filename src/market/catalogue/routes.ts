import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

export const routes: Routes = {
  [screens.AllCategory]: { stack: screens.zibbo },
  [screens.FilteredProducts]: { stack: screens.zibbo },
};
