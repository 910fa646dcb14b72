/** How every service that takes a payment words its refusals, for `createCodedApi`. */
export const PAYMENT_REFUSALS = { words: ['error', 'message'], unreachable: 'UNREACHABLE' } as const;
