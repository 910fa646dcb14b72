/*
 * Formats a refund request's amount twice through convertBlance: as dollars from usd, and as
 * tokens, where a missing price counts as 0.
 */
import { displayTokenLabel } from '@/core/format/displayTokenLabel';
import { convertBlance } from '@/core/format/money/amounts';
import type { RefundRequest } from '@/market/refunds/RefundRequest';

export const dollarAmount = ({ usd }: RefundRequest) => `$${convertBlance(usd)}`;

export const tokenAmount = ({ price = 0, currency }: RefundRequest) =>
  `${convertBlance(price)} ${displayTokenLabel(currency)}`;
