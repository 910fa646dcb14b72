/*
 * Holds the texts of the withdrawal screens by language. English has the full set, while the
 * others define just the title and the label for being done.
 */
import { definePack } from '@/i18n/definePack';

/**
 * The 1% in `wdFee` is plain text and must match the rate that `quoteAfterFee` takes.
 * `useWithdrawal` recognises `wdMayHaveGoneThrough` by its text, so no other error should share
 * that wording.
 */
export const withdrawStrings = definePack({
  en: {
    wdTitle: 'Withdraw',
    wdIntro: 'Send your USDC to a wallet outside Corvanta.',
    wdNotInstant: 'Withdrawals are not instant.',
    wdAvailable: 'Available',
    wdDestinationAddress: 'Destination address',
    wdInvalidAddress: 'An address is 0x and 40 more characters, from 0 to 9 and a to f.',
    wdUseMyWallet: 'Use my wallet',
    wdFee: 'Fee (1%)',
    wdYouReceive: 'You receive',
    wdRequestCta: 'Request withdrawal',
    wdRequested: 'Withdrawal requested',
    wdViewStatus: 'View status',
    wdMayHaveGoneThrough:
      'We got no answer, so your request may have gone through. Check your wallet activity before you try again.',
    sendDone: 'Done',
  },
  it: {
    wdTitle: 'Ritira',
    sendDone: 'Fatto',
  },
  es: {
    wdTitle: 'Retirar',
    sendDone: 'Listo',
  },
  fr: {
    wdTitle: 'Retirer',
    sendDone: 'Terminé',
  },
  ru: {
    wdTitle: 'Отозвать',
    sendDone: 'Готово',
  },
  hi: {
    wdTitle: 'वापस लें',
    sendDone: 'हो गया',
  },
  cn: {
    wdTitle: '撤回',
    sendDone: '完成',
  },
  ar: {
    wdTitle: 'سحب',
    sendDone: 'تم',
  },
});
