/**
 * Holds the words of the page after an order; both lists of steps share the payment as their first
 * entry.
 */
const PAID = {
  icon: 'check-circle',
  title: 'Paid from your wallet',
  sub: 'The seller has been notified.',
} as const;

/** English in every language. */
export const orderTexts = {
  eyebrow: 'ZIBBO · ORDER CONFIRMED',
  title: 'Thank you!',
  // The amount comes already formatted with its unit, so nothing is added here.
  paid: (amount: string) => `You paid ${amount}`,
  steps: [
    PAID,
    { icon: 'package', title: 'The seller ships', sub: "You'll get a notification with tracking." },
    { icon: 'thumbs-up', title: 'Confirm you received it', sub: 'Then you can leave a review of the store.' },
  ],
  digitalSteps: [PAID, { icon: 'download', title: 'Download your files', sub: 'They are in your orders.' }],
  seeOrders: 'See my orders',
  keepShopping: 'Keep shopping',
} as const;
