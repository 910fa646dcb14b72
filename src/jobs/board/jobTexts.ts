/*
 * Words a post's salary and company name for display, leaving out whatever the post does not give.
 */
import { uniq } from 'es-toolkit';

import { phoneNumber } from '@/core/format/phoneNumber';
import { fill } from '@/i18n/fill';
import type { CorvInJob } from '@/jobs/client/CorvInJob';
import type { JobStrings } from '@/jobs/kit/useJobStrings';

/** "EUR 38,000 – 46,000", or "From EUR 38,000". Empty without an amount; 0 is one. */
export function salaryText(
  { salary: { min, max, currency } = {} }: Pick<CorvInJob, 'salary'>,
  strings: Pick<JobStrings, 'salaryFrom' | 'salaryUpTo'>,
): string {
  // Comparing with undefined keeps 0, and `uniq` turns 38,000 twice into one amount.
  const range = uniq([min, max].filter((amount) => amount !== undefined))
    .map((amount) => phoneNumber(amount, 2))
    .join(' – ');
  // Must come before the currency is added, or a currency alone would read "From EUR".
  if (!range) return '';
  const amount = currency ? `${currency} ${range}` : range;
  // A bound alone is no fixed salary.
  if (max === undefined) return fill(strings.salaryFrom, { amount });
  return min === undefined ? fill(strings.salaryUpTo, { amount }) : amount;
}

/** "Terra Ceramics ✓" */
export const companyName = ({ company }: Pick<CorvInJob, 'company'>): string =>
  `${company?.name ?? ''}${company?.verified ? ' ✓' : ''}`;
