import { mainStrings } from '@/i18n/mainStrings';

/** For a line that begins with something else: after an arrow or a sign, Arabic's mark would turn the direction around. */
export const onchainCvqLabel = (language: string) =>
  mainStrings.in(language).walletVcvqOnchainLabel.replace('\u200F', '');

export const contractSymbolCvqLine = (language: string) => mainStrings.in(language).walletContractSymbolCvq;

/** Members know the CVQ token as the on-chain form of vCVQ. */
export function displayAssetSymbol(symbol: string | null | undefined, language: string): string {
  return symbol?.toUpperCase() === 'CVQ' ? mainStrings.in(language).walletVcvqOnchainLabel : (symbol ?? '');
}
