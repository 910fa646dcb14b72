import { phoneNumber } from '@/core/format/phoneNumber';
import type { CorvInJob } from '@/jobs/client/CorvInJob';

/** "EUR 38,000 – 46,000". Empty without an amount; 0 is one. */
export function salaryText({ salary }: Pick<CorvInJob, 'salary'>): string {
  const range = [salary?.min, salary?.max]
    .filter((amount) => amount !== undefined)
    .map((amount) => phoneNumber(amount, 2))
    .join(' – ');
  return range && salary?.currency ? `${salary.currency} ${range}` : range;
}

/** "Terra Ceramics ✓" */
export const companyName = ({ company }: Pick<CorvInJob, 'company'>): string =>
  `${company?.name ?? ''}${company?.verified ? ' ✓' : ''}`;
