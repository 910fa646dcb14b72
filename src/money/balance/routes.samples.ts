/*
 * Example parameters for the wallet and banking routes, with one top-up variant.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  CorvantaPayHome: [{}, { way: 'to top up', params: { action: 'topup' } }],
  MyWallet: {},
  BankingHome: { pages: [['My loans']] },
  WalletStatement: {},
};
