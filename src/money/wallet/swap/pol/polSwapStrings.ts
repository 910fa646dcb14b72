/*
 * Holds the texts of the POL purchase and of its help alert, by language. Only `en` has the full
 * set; the other languages translate just the way back and the notice that an address was copied.
 */
import { definePack } from '@/i18n/definePack';

/**
 * showGetPolHelp reads `swapHowToGetPol` in whatever language is set, though only `en` defines it,
 * so a key must exist there before code can use it. Chinese is under `cn`, not the ISO code `zh`.
 */
export const polSwapStrings = definePack({
  en: {
    swapLoadingConfig: "Loading today's rate…",
    swapGoBack: 'Go back',
    swapCta: 'Buy vCVQ on-chain',
    swapCurrentRate: 'Current rate:',
    swapHowMuch: 'How much POL?',
    swapYourPolBalance: 'Your POL balance',
    swapInsufficientPol: 'Not enough POL? See how to get some',
    swapNoPol: 'No POL yet? See how to get some',
    swapNoWallet: "POL is paid from a wallet on this phone, and you don't have one yet.",
    swapConfirmBiometrics: 'Confirm on your device to sign…',
    swapSendingTx: 'Sending the transaction…',
    swapViewSwapTx: 'View the swap transaction',
    swapViewBurnTx: 'View the burn transaction',
    swapProceed: 'Proceed',
    swapBackToWallet: 'Back to wallet',
    swapHowToGetPol: 'How to get POL',
    swapAddressCopied: 'Address copied',
  },
  it: {
    swapGoBack: 'Indietro',
    swapAddressCopied: 'Indirizzo copiato',
  },
  es: {
    swapGoBack: 'Volver',
    swapAddressCopied: 'Dirección copiada',
  },
  fr: {
    swapGoBack: 'Retour',
    swapAddressCopied: 'Adresse copiée',
  },
  ru: {
    swapGoBack: 'Назад',
    swapAddressCopied: 'Адрес скопирован',
  },
  hi: {
    swapGoBack: 'वापस जाएँ',
    swapAddressCopied: 'पता कॉपी हुआ',
  },
  cn: {
    swapGoBack: '返回',
    swapAddressCopied: '地址已复制',
  },
  ar: {
    swapGoBack: 'رجوع',
    swapAddressCopied: 'تم نسخ العنوان',
  },
});
