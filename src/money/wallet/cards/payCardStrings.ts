/*
 * Holds the English texts shared by the pay card and the vCVQ card.
 */
import { definePack } from '@/i18n/definePack';

/**
 * VCvqStateCard looks up the swap and withdraw texts by key names kept in a table, so a renamed
 * key must change there too. The {amount} slot is filled by that card.
 */
export const payCardStrings = definePack({
  en: {
    cardLabel: 'Corvanta Pay rewards card, coming soon',
    comingSoon: 'COMING SOON',
    vcvqTag: '$vCVQ · WALLET',
    onchainValue: '≈ {amount} vCVQ on-chain value',
    active: '● ACTIVE',
    dormant: '○ DORMANT',
    noFee: '· 0% fee',
    fee: '· 1% fee',
    soon: '· soon',
    vcvqSend: 'Send to a member',
    vcvqSwapToCvq: 'Swap to CVQ',
    vcvqWithdraw: 'Withdraw',
    vcvqSendSoon: 'Sending vCVQ is coming soon.',
    vcvqSwapWiring: 'The swap to CVQ is almost ready. Check back shortly.',
    vcvqSwapSoon: 'Swapping vCVQ to CVQ is coming soon.',
    vcvqWithdrawWiring: 'Withdrawals are almost ready. Check back shortly.',
    vcvqWithdrawSoon: 'Withdrawing vCVQ is coming soon.',
  },
});
