import type { Routes } from '@/navigation/Routes';

export const routes: Routes = {};
