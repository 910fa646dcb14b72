/*
 * Gives sample params for each wallet route; an array holds several cases of one route, where
 * `way` names a case.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  WalletAssetDetail: { params: { assetId: 'rAVUD' } },
  WalletSendInternal: {},
  WalletReceive: { params: { address: '0x58A57ed9d8d624cBD12e2C467D34787555bB1b25' } },
  WalletSwapPolForCvq: {},
  WalletSwapVToken: [{}, { way: 'from a token', params: { fromToken: 'rAVUD' } }],
  WalletWithdrawVToken: {},
  WalletTxHistory: {},
  History: {},
};
