/**
 * Says that a confirmation was cancelled and which button to tap again.
 */
export const confirmationCancelled = (button: 'Send' | 'Swap' | 'Withdraw') =>
  `Confirmation cancelled. Tap ${button} again when ready.`;
