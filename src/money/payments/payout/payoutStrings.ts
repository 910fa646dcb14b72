/*
 * Holds the texts of the payout screens in one pack, which components read through `usePack` and
 * `payoutRefusal` gets as an argument. A name in braces is filled in by the caller, so renaming
 * one means changing the caller too.
 */
import { definePack, type StringsOf } from '@/i18n/definePack';

/**
 * `awaiting`, `processing` and `complete` are looked up by the step names of the progress card,
 * and their line breaks split each caption in two.
 */
export const payoutStrings = definePack({
  en: {
    title: 'Pay out',
    menuHint: 'Send tokens to a member or an outside wallet',
    token: 'Token',
    amount: 'Amount',
    available: 'Available: {amount}',
    toMember: 'Corvanta member',
    toWallet: 'Outside wallet',
    enterUserId: 'Enter a user name',
    enterAddress: 'Wallet address',

    failed: 'Transaction failed',
    notPositive: 'Amount should be more than 0.',
    belowMinimum: 'minimum {token} amount should be {minimum}',
    noMember: 'Choose a member from the list.',
    badAddress: 'Enter a valid {token} address.',

    summary: 'Payout Summary',
    myAccount: 'My account',
    payoutAmount: 'Payout amount',
    fee: 'Corvanta fee',
    total: 'Total received',
    totalNote: 'Amount - Corvanta fee',
    gasNote: '* Blockchain gas fees will still be deducted.',

    progress: 'Your payouts',
    payoutFor: 'Payout for {amount} {symbol}',
    progressNote: 'Members are paid at once. An outside wallet can take a few minutes.',
    awaiting: 'Awaiting \npayments',
    processing: 'Processing \nTransaction',
    complete: 'Payout \ncomplete',
  },
});

/**
 * Lets plain functions take the pack as a parameter, without a hook.
 */
export type PayoutStrings = StringsOf<typeof payoutStrings>;
