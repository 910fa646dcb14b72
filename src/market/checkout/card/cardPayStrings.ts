/*
 * Holds the English texts of the card payment, from the pay row to the result. Components read
 * them through usePack, and the sheets fill {{amount}} with a formatted euro amount.
 */
import { definePack } from '@/i18n/definePack';

/**
 * The spState_ keys end in the exact name of a payment state, as spState_open does for open, so a
 * renamed state needs its key renamed too. The result sheet's messageKey returns several of the
 * other keys as plain strings.
 */
export const cardPayStrings = definePack({
  en: {
    spPay: 'Pay by card',
    spPayHint: 'Card · Apple Pay · Google Pay · PayPal · Klarna',
    spTestMode: 'TEST',
    spEyebrow: 'Card payment · Stripe',
    spSecure: 'Secure payment · Stripe',
    spAmount: 'Pay {{amount}}',
    spTermsLink: 'Terms & conditions',
    spDone: 'Done',
    spChecking: 'Checking your payment…',
    spPaid: 'Payment received. Your order is confirmed.',
    spPaidBalance:
      "Payment received, but the order couldn't be completed: the amount is on your Corvanta balance (rAVUD).",
    spExpired: 'This payment request expired. You can start again.',
    spReview: "We're checking this payment. Our team will contact you if needed.",
    spState_open: 'Waiting for payment',
    spState_crediting: 'Crediting',
    spState_credited: 'Paid',
    spState_expired: 'Expired',
    spState_review: 'Under review',
    spState_failed: 'Not completed',
    spErr: "Payment couldn't start. Please try again.",
    spErrStore: "This store isn't set up for card payments yet.",
    spErrAmount: "This amount can't be paid by card: check the minimum and maximum.",
    spErrUnreachable: "Card payments aren't available right now. Please try again later.",
  },
});
