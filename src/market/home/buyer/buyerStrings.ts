/*
 * Holds the texts that the wallet card and header read through usePack, with English as the one
 * language given. Renaming a key means changing its readers too.
 */
import { definePack } from '@/i18n/definePack';

export const buyerStrings = definePack({
  en: {
    openProfile: 'Your profile',
    copyUsername: 'Copy username',
    copied: 'Copied to Clipboard',
    currentValue: 'CURRENT VALUE',
    activateEyebrow: 'ACTIVATE WALLET',
    activateTitle: 'Activate your Corvanta wallet',
    activateHint: 'Tap to finish setup →',
    showAmounts: 'Show amounts',
    hideAmounts: 'Hide amounts',
    send: 'SEND',
    receive: 'RECEIVE',
    swap: 'SWAP',
    payIn: 'PAYIN',
  },
});
