/*
 * Holds the English texts of the checkout, from the choice of shipping to the confirmed order.
 */
import { definePack } from '@/i18n/definePack';

/**
 * The keys are what the texts are looked up by, so choosShipingMethod has to keep its spelling
 * unless its readers change with it. confirmHint tells the buyer that the balance is charged at
 * once, and has to stay true to how the order is paid.
 */
export const checkoutStrings = definePack({
  en: {
    personal: 'Shipping by the seller',
    choosShipingMethod: 'Choose a shipping method',
    editAddress: 'Edit address',

    payment: 'Payment',
    digitalDelivery: 'Nothing to ship: your files are ready to download once you have paid.',
    yourOrder: 'Your order',
    payWith: 'Pay with',
    subtotal: 'Subtotal',
    shipping: 'Shipping',
    free: 'Free',
    total: 'Total',
    pay: 'Pay',
    payAmount: 'Pay {amount}',
    confirmTitle: 'Confirm payment',
    confirmHint: 'The amount is taken from your balance at once.',
    confirm: 'Confirm and pay',
    short: 'This balance does not cover the order.',
    topUp: 'Top up your wallet',
    awaitingPayment: 'Your order is confirmed as soon as your payment arrives.',

    orderConfirmed: 'Order confirmed',
    orderConfirmedDesc: "Thank you for your order. We'll let you know when it is on its way.",
    continueShopping: 'Continue shopping',
  },
});
