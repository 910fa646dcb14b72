import type { BankCard } from '@/money/bank/client/BankCard';

/** "1234  5678  9012  3456". */
export const groupPan = (pan: string) => pan.replace(/\s/g, '').replace(/(.{4})(?=.)/g, '$1  ');

/** "03/29". */
export const mmYY = ({ expMonth, expYear }: Pick<BankCard, 'expMonth' | 'expYear'>) =>
  `${String(expMonth).padStart(2, '0')}/${String(expYear).slice(-2)}`;
