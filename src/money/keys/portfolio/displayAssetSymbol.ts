import { mainStrings } from '@/i18n/mainStrings';

export const onchainCvqLabel = (language: string) => mainStrings.in(language).walletVcvqOnchainLabel;

export const contractSymbolCvqLine = (language: string) => mainStrings.in(language).walletContractSymbolCvq;

/** Members know the CVQ token as the on-chain form of vCVQ. */
export function displayAssetSymbol(symbol: string | null | undefined, language: string): string {
  return symbol?.toUpperCase() === 'CVQ' ? onchainCvqLabel(language) : (symbol ?? '');
}
