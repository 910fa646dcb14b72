/*
 * Supplies parameters with which each wallet screen can be opened on its own. A screen with
 * several states has a list, in which `way` tells one sample from another.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

/** A published test vector, which holds no funds. */
const PHRASE = 'legal winner thank year wave sausage worth useful legal winner thank yellow';
const ADDRESS = '0x58A57ed9d8d624cBD12e2C467D34787555bB1b25';

/**
 * Has to follow `RouteParams`: `WalletVerifyMnemonic` cannot do without its phrase, while the
 * claim screen also opens with nothing. `leadsTo` is for a screen that moves on by itself, to the
 * title given there.
 */
export const samples: RouteSamples = {
  WalletOnboardingWelcome: {},
  WalletOnboardingAuth: {},
  WalletOnboardingCreating: {},
  WalletOnboardingClaim: [{}, { way: 'with an address', params: { smartAccountAddress: ADDRESS } }],
  WalletOnboardingDone: [
    { params: { smartAccountAddress: ADDRESS, cvqAmount: 10, txHash: '0x01' } },
    { way: 'without the reward', params: { smartAccountAddress: ADDRESS, skipped: true } },
    { way: 'with the reward on its way', params: { smartAccountAddress: ADDRESS } },
  ],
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
  WalletOnboardingProgress: [
    { leadsTo: 'House rules' },
    { way: 'to go on with it', params: { resumeFrom: 'C' }, leadsTo: 'Statement' },
  ],
};
