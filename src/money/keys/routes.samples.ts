import type { RouteSamples } from '@/navigation/RouteSamples';

/** A published test vector, which holds no funds. */
const PHRASE = 'legal winner thank year wave sausage worth useful legal winner thank yellow';

export const samples: RouteSamples = {
  WalletOnboardingWelcome: {},
  WalletOnboardingAuth: {},
  WalletOnboardingCreating: {},
  WalletOnboardingClaim: {},
  WalletOnboardingDone: {
    params: {
      smartAccountAddress: '0x58A57ed9d8d624cBD12e2C467D34787555bB1b25',
      cvqAmount: 10,
      txHash: '0x01',
    },
  },
  WalletBackupMnemonic: [
    { params: { presetMnemonic: PHRASE } },
    { way: 'to see it again', params: { mode: 'view' } },
    { way: 'in the set-up', params: { mode: 'onboarding', presetMnemonic: PHRASE } },
  ],
  WalletVerifyMnemonic: { params: { mnemonic: PHRASE } },
  WalletExportKey: {},
  WalletLegacyMigration: {},
  WalletConfirmBackup: {},
  // Last, because it leaves a wallet on the phone.
  WalletOnboardingProgress: {},
};
