/*
 * Ties the wallet screens to their parameters and to the code that loads them. The declaration
 * adds their names to the app-wide `RouteParams`, and `routes` gives each one a `load` that
 * imports its module only when it is called. Two screens are wrapped by `withWallet` on the way,
 * and the welcome screen depends on a build switch.
 */
import type { ComponentType } from 'react';

import { isOfflineWalletEnabled } from '@/config/buildSwitches';
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

import type { ResumeFrom } from './onboarding/findSetupEntry';

// Two of these carry the recovery phrase: navigation state must never be saved, logged or put in an address.
declare module '@/navigation/RouteParams' {
  // Merges with the interface of that module, so a name must not be declared twice with different
  // types. Where `undefined` is one of the choices, the screen must cope with having no parameters
  // at all.
  interface RouteParams {
    WalletOnboardingWelcome: undefined;
    WalletOnboardingAuth: undefined;
    WalletOnboardingCreating: undefined;
    WalletOnboardingProgress: { resumeFrom?: ResumeFrom; replaces?: string } | undefined;
    WalletOnboardingClaim: { smartAccountAddress?: string } | undefined;
    /**
     * With neither `txHash` nor `skipped`, the reward is still on its way.
     */
    WalletOnboardingDone:
      | { txHash?: string; smartAccountAddress?: string; cvqAmount?: number; skipped?: boolean }
      | undefined;
    WalletBackupMnemonic: { mode?: 'onboarding' | 'view' | 'kept'; presetMnemonic?: string } | undefined;
    WalletVerifyMnemonic: { mnemonic: string };
    WalletConfirmBackup: undefined;
    WalletExportKey: undefined;
    WalletLegacyMigration: undefined;
  }
}

/**
 * Imports the wrapper lazily too, so that listing the routes does not pull it in.
 */
const guarded = async (screen: ComponentType) => (await import('./link/withWallet')).withWallet(screen);

export const routes: Routes = {
  [screens.walletOnboardingWelcome]: {
    // The switch is read at each load. While it is on, `routeToCorvantaPay` goes straight to the
    // pay home, so this screen is reached by other ways only.
    load: async () =>
      isOfflineWalletEnabled()
        ? (await import('@/money/balance/wallet/OfflineWalletScreen')).OfflineWalletScreen
        : (await import('./onboarding/WalletOnboardingWelcome')).WalletOnboardingWelcome,
  },
  [screens.walletOnboardingAuth]: {
    // `guarded` returns a promise, which the async `load` resolves before it hands over the
    // component.
    load: async () => guarded((await import('./link/WalletOnboardingAuth')).WalletOnboardingAuth),
  },
  [screens.walletOnboardingCreating]: {
    load: async () => guarded((await import('./link/WalletOnboardingCreating')).WalletOnboardingCreating),
  },
  [screens.walletOnboardingProgress]: {
    load: async () => (await import('./onboarding/WalletOnboardingProgress')).WalletOnboardingProgress,
  },
  [screens.walletOnboardingClaim]: {
    load: async () => (await import('./onboarding/WalletOnboardingClaim')).WalletOnboardingClaim,
  },
  [screens.walletOnboardingDone]: {
    load: async () => (await import('./onboarding/WalletOnboardingDone')).WalletOnboardingDone,
  },
  [screens.walletBackupMnemonic]: {
    load: async () => (await import('./backup/WalletBackupMnemonic')).WalletBackupMnemonic,
  },
  [screens.walletVerifyMnemonic]: {
    load: async () => (await import('./backup/WalletVerifyMnemonic')).WalletVerifyMnemonic,
  },
  [screens.walletConfirmBackup]: {
    load: async () => (await import('./backup/WalletConfirmBackup')).WalletConfirmBackup,
  },
  [screens.walletExportKey]: {
    load: async () => (await import('./secrets/WalletExportKey')).WalletExportKey,
  },
  [screens.walletLegacyMigration]: {
    load: async () => (await import('./migration/WalletLegacyMigration')).WalletLegacyMigration,
  },
};
