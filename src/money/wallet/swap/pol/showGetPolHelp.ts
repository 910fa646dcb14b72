/*
 * Shows an alert that explains how to get POL and offers the wallet's address for copying.
 */
import { shortenAddress } from '@/core/format/walletAddresses';
import { getPack } from '@/i18n/usePack';
import { showAlert } from '@/platform/alert';
import { copyWithToast } from '@/ui/copyWithToast';

import { polSwapStrings } from './polSwapStrings';

/**
 * The last paragraph leads into the address, which is appended after it, so it must stay last.
 */
const PARAGRAPHS = [
  "POL is Polygon's native token (formerly MATIC) used to pay network fees.",
  'Options:',
  '1) Send POL to your wallet from an exchange (Binance, Coinbase, Kraken).',
  '2) Buy with card via a third-party on-ramp service.',
  'Your wallet address is:',
];

/**
 * The message shows the address shortened; the copy button passes it whole.
 */
export function showGetPolHelp(address: string) {
  const strings = getPack(polSwapStrings);
  showAlert({
    title: strings.swapHowToGetPol,
    message: [...PARAGRAPHS, shortenAddress(address)].join('\n\n'),
    buttons: [
      { text: 'Copy address', onPress: () => copyWithToast(address, strings.swapAddressCopied) },
      { text: 'Close', style: 'cancel' },
    ],
  });
}
