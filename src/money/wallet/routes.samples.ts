import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  WalletAssetDetail: { params: { assetId: 'rAVUD' } },
};
