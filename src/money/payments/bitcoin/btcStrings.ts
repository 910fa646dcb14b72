/*
 * Holds the English words of the bitcoin payment screens, and derives from them the type that the
 * text helpers check their keys against. Components fetch the pack with `usePack(btcStrings)` and
 * pick a text by its key, or hand the strings on to `btcErrorText`, `btcStateText` or
 * `networkName`, which choose one by error code, state or network. A text with a `{{name}}` slot
 * goes through `fill` together with the value for that slot. Some tests find elements by these
 * very words, such as 'Bitcoin address' and 'Lightning invoice', so rewording those breaks the
 * tests.
 */
import { definePack, type StringsOf } from '@/i18n/definePack';

/**
 * A slot must keep the name that its caller fills, and `{{n}}` differs from text to text:
 * confirmations in `btcHintOnchain`, credited rAVUD in `btcCreditedBody`. For 1234.5 credited,
 * `btcStateText` makes "+1,234.5 rAVUD on your Corvanta balance." of the latter. The `btcState_`
 * keys are put together at run time by `btcStateLabel`, so the compiler does not tie them to the
 * states: without its key here, a state is shown by its raw name. A new state needs a label here,
 * and an entry in `STATE_TEXTS` if it has more to say.
 */
export const btcStrings = definePack({
  en: {
    btcEyebrow: 'Bitcoin',
    btcPayBtc: 'Bitcoin (BTC)',
    btcPayBtcHint: 'Pay in BTC, on-chain or Lightning · confirmed automatically',
    btcPayBtcHintOnchain: 'Pay in BTC on-chain · confirmed automatically',
    btcOtherMethods: 'Other payment methods',
    btcConfirmBody: '{{item}}: pay {{amount}} in Bitcoin? Choose the network.',
    btcConfirmBodyOne: '{{item}}: pay {{amount}} in Bitcoin (on-chain)?',
    btcNotNow: 'Not now',
    btcOnchain: 'On-chain',
    btcLightning: 'Lightning (instant)',

    btcQrCode: 'QR code of the payment',
    btcExpiresIn: 'Expires in {{time}}',
    btcSendExactly: 'Send exactly',
    btcAddress: 'Bitcoin address',
    btcLnInvoice: 'Lightning invoice',
    btcRate: 'Rate',
    btcHintLightning: "Pay with any Lightning wallet app: credited as soon as it's paid.",
    btcHintOnchain:
      'Credited after {{n}} network confirmation(s), usually 10–30 minutes. Send the exact amount in one transaction.',
    btcOpenWallet: 'Open in your Bitcoin app',
    btcReceipt: 'Receipt',
    btcPaidAmount: 'Amount',
    btcCredited: 'Credited',
    btcReference: 'Reference',
    btcDate: 'Date',
    btcDone: 'Done',

    btcState_open: 'Waiting for payment',
    btcState_processing: 'Confirming',
    btcState_crediting: 'Crediting',
    btcState_credited: 'Paid',
    btcState_partial_credited: 'Partly paid',
    btcState_expired: 'Expired',
    btcState_invalid: 'Cancelled',
    btcState_review: 'Under review',
    btcState_refunded: 'Refunded',
    btcProcessingBody:
      "Payment received: waiting for the network confirmation. You can close this page, we'll notify you.",
    btcCreditedBody: '+{{n}} rAVUD on your Corvanta balance.',
    btcCreditedToBalance: 'The purchase could not be completed: {{n}} rAVUD are on your Corvanta balance.',
    btcCreditedPurchase: 'Your purchase is confirmed.',
    btcPartialBody: 'You paid less than requested: {{n}} rAVUD have been added to your Corvanta balance.',
    btcExpiredBody:
      'This payment request expired with no payment. If you sent bitcoin late, it is still credited once confirmed.',
    btcReviewBody: "We're checking this payment. Our team will contact you if needed.",
    btcInvalidBody: 'This payment was cancelled.',
    btcRefundedBody: 'This payment was refunded.',

    btcTopupTitle: 'Top up with Bitcoin',
    btcTopupHint: 'Pay in BTC: the value goes to your Corvanta balance',
    btcTopupSheetText:
      'Choose the amount in euros. You pay in bitcoin and the value goes to your Corvanta balance, usable on Zibbo and every Corvanta service.',
    btcAmountEur: 'Amount (EUR)',
    btcLimits: 'From {{min}} to {{max}} per payment',
    btcLeftToday: 'Left today: {{n}}',
    btcNetwork: 'Network',
    btcLightningSub: 'Lightning wallet · credited in seconds',
    btcOnchainSub: 'Any Bitcoin wallet · {{n}} confirmation(s), usually 10–30 min',
    btcYouGet: 'You receive about {{n}} rAVUD',
    btcFeeNote: 'The bitcoin amount is fixed for {{n}} minutes. Network fees are added by your wallet.',
    btcKycHint: 'Above {{n}} in 30 days we need to verify your identity first.',
    btcCreate: 'Get payment details',
    btcMyPayments: 'Your Bitcoin payments',
    btcRetry: 'Try again',

    btcPosTitle: 'Bitcoin',
    btcPosHint: 'Converted to rAVUD on arrival',
    btcPosHintEmpty: 'Top up with Bitcoin: received BTC show up here',
    btcPosCredited: '→ {{n}} rAVUD',
    btcHistoryTitle: 'Bitcoin received',
    btcHistoryText:
      'Every BTC you send is converted at once: top-ups become rAVUD on your balance, payments pay the purchase.',
    btcHistoryEmpty: 'No Bitcoin received yet.',
    btcPaidPurchase: 'Purchase',

    btcErrUnavailable: 'Bitcoin payments are not available right now. Please try again later.',
    btcErrAmount: "This amount can't be paid in Bitcoin: check the minimum and maximum.",
    btcErrLimit:
      "You've reached your Bitcoin payment limit for now. Try a smaller amount or come back later.",
    btcErrTooMany: 'You already have Bitcoin payments waiting: complete them or let them expire.',
    btcErrKyc:
      'Above this amount we need to verify your identity first (Wallet › Gift cards › identity check).',
    btcErrMethod: 'This Bitcoin network is not available right now: try the other one.',
    btcErrGeneric: 'Something went wrong. Please try again.',
  },
});

/**
 * Taken from the pack itself, so a key added above is known here at once. The maps in
 * `btcErrorText` and `invoiceTexts` use `keyof BtcStrings`, which makes a misspelt or removed key
 * fail to compile there.
 */
export type BtcStrings = StringsOf<typeof btcStrings>;
