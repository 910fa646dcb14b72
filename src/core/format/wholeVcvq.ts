import { formatNumber } from './formatNumber';

/** "1,250 vCVQ". */
export const wholeVcvq = (amount: number) => `${formatNumber(amount, 'en-US', 0)} vCVQ`;
