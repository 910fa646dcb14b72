/*
 * Turns an asset's figures into the texts and the colour its row shows, with a dash for what is
 * not known.
 */
import { formatFiat } from '@/core/format/money/fiat';
import type { StringsOf } from '@/i18n/definePack';
import type { PortfolioAsset } from '@/money/keys/portfolio/PortfolioAsset';

import type { portfolioStrings } from './portfolioStrings';

const UNKNOWN = '—';

/** "$1,234.50", or a dash while the value is unknown. */
export const dollarText = (value: number | null | undefined) =>
  value == null ? UNKNOWN : formatFiat(value, 'USD');

export const balanceText = ({ available, balance }: PortfolioAsset) => (available ? balance : UNKNOWN);

export function fiatSlotText(
  { fiatState, fiatValue }: PortfolioAsset,
  strings: StringsOf<typeof portfolioStrings>,
) {
  return {
    offchain: strings.offChain,
    listed_at_launch: strings.listedAtLaunch,
    priced: dollarText(fiatValue),
  }[fiatState];
}

/**
 * A priced asset without a value stays muted like its dash; a value of 0 is known and gets the
 * success colour.
 */
export const fiatSlotColor = ({ fiatState, fiatValue }: PortfolioAsset) =>
  fiatState === 'priced' && fiatValue !== null ? 'success' : 'mute';
