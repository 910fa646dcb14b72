/*
 * Holds the words for paying by bank transfer, from the offer and the confirmation to the order's
 * details, the list of orders and the errors. Components read the pack with `usePack`, while code
 * outside a component, such as `altPayButtons`, takes it from `getPack`. Names in double braces
 * are places that the caller fills in, so a changed sentence must keep them exactly as they are.
 */
import { definePack, type StringsOf } from '@/i18n/definePack';

/**
 * The status keys are not written out where they are used: `BankOrderStatusPill` puts the order's
 * status after `btoStatus_`, so "paid" finds `btoStatus_paid`. Renaming one makes the pill fall
 * back to the raw word, and as the status is a plain string, no type check tells of it. The names
 * in braces are tied to their callers too: `btoTitle` is given `amount`, both `btoYouGet` texts
 * `n`, `btoCoupon` `code` and `btoExpires` `date`.
 */
export const bankStrings = definePack({
  en: {
    btoEyebrow: 'Bank transfer (SEPA)',
    btoPayBank: 'Bank transfer (SEPA)',
    btoPayBankHint: 'Pay in euros by bank transfer · activated once we receive it',
    btoTopupHint: 'Top up in euros by bank transfer · credited once we receive it',
    btoConfirmBody:
      "{{item}}: pay {{amount}} by bank transfer? You'll get the bank details and the payment reference to use.",
    btoNotNow: 'Not now',
    btoContinue: 'Continue',

    btoTitle: 'Transfer {{amount}}',
    btoYouGetVcvq: 'You get {{n}} vCVQ',
    btoYouGetRavud: 'You get {{n}} rAVUD',
    btoCoupon: 'Discount code {{code}} applied',
    btoToBalance:
      "Transfer received, but the purchase couldn't be completed: the amount is on your Corvanta balance (rAVUD).",
    btoCausaleRequired:
      "The code in the payment reference is mandatory: without it we can't recognise your transfer.",
    btoExact: "Send exactly this amount: a different amount can't be matched automatically.",
    btoExpires: 'Valid until {{date}}',
    gcbBankBeneficiary: 'Beneficiary',
    gcbBankBank: 'Bank',
    gcbBankAmount: 'Amount',
    gcbBankCausale: 'Payment reference (required)',
    gcbBankCopyAll: 'Copy IBAN and reference',
    gcbBankDone: "I've made the transfer",
    gcbCopy: 'Copy',
    gcbCopied: 'Copied',

    btoMyTransfers: 'My bank transfers',
    btoEmpty: 'No bank transfers yet.',
    btoPendingTitle: 'Waiting for your transfer',
    btoRecentTitle: 'Recent',
    btoExpiresShort: 'until',
    btoShowDetails: 'Bank details',
    btoCancel: 'Cancel transfer',
    btoCancelConfirm: "Cancel this transfer? Don't send the money after cancelling.",
    btoKeep: 'Keep',
    btoCancelled: 'Transfer cancelled',

    btoStatus_pending: 'Waiting',
    btoStatus_processing: 'Processing',
    btoStatus_paid: 'Paid',
    btoStatus_cancelled: 'Cancelled',
    btoStatus_expired: 'Expired',

    btoKind_vcvq: 'vCVQ pack',
    btoKind_topup: 'rAVUD top-up',
    btoKind_aistore: 'ZibboAI store',
    btoKind_verify: 'Verified badge',
    btoKind_zibbo: 'Zibbo order',
    btoKind_shopify: 'Shopify order',
    btoKind_sponsor: 'Store sponsor',
    btoKind_push: 'Store push',
    btoKind_giftcard: 'Gift card',

    btoCredit_vcvq: 'Your vCVQ are credited as soon as the transfer arrives, usually in 1–2 working days.',
    btoCredit_topup:
      'Your balance is topped up as soon as the transfer arrives, usually in 1–2 working days.',
    btoCredit_aistore: 'Your store is unlocked as soon as the transfer arrives.',
    btoCredit_verify: 'Your badge starts as soon as the transfer arrives.',
    btoCredit_zibbo: 'A Zibbo order goes to the seller as soon as the transfer arrives.',
    btoCredit_shopify: 'Your order goes to the shop as soon as the transfer arrives.',
    btoCredit_sponsor: 'Your sponsorship starts as soon as the transfer arrives.',
    btoCredit_push: 'Your campaigns are added as soon as the transfer arrives.',
    btoCredit_giftcard: 'Your gift card is issued as soon as the transfer arrives.',

    btoErrGeneric: "Couldn't create the transfer. Try again.",
    btoErrUnreachable: 'Corvanta is updating or unreachable. Try again in a minute.',
    btoErrUnavailable: "Bank transfer isn't available right now.",
    btoErrTooMany: 'You already have 5 transfers waiting. Complete or cancel one first.',
    btoErrAmount: "This item can't be paid by bank transfer.",
    btoErrNotCancellable: 'This transfer can no longer be cancelled.',
    btoErrTest: "Test orders can't be paid by bank transfer.",
    btoErrNotNeeded: 'Nothing to pay: no transfer needed.',
    btoErrItem: "This item can't be ordered right now. Check it and try again.",
    btoErrStore: 'Your store must be verified by Corvanta first.',
  },
});

/**
 * Follows from the pack itself, so removing a key that the table in `bankOrderErrorText` names
 * shows up as a type error there.
 */
export type BankStrings = StringsOf<typeof bankStrings>;
