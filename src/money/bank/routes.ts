import { extraScreens } from '@/navigation/extraScreens';
import type { Routes } from '@/navigation/Routes';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    /** The seller gate says what it wants opened; the bank always starts on the personal account. */
    CorvantaBank: { from?: 'seller'; open?: 'personal' | 'business' } | undefined;
  }
}

const BANK_ROUTE = extraScreens.corvantaBank;

export const routes: Routes = {
  [BANK_ROUTE]: { load: async () => (await import('./BankScreen')).BankScreen },
};
