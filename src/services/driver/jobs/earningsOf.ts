import { sumBy } from 'es-toolkit';

import { round2 } from '@/core/format/money/euros';

interface Paid {
  status: string;
  isTest: boolean;
  driverPayoutEur?: number;
}

/** The server's total, or else what the jobs that ended well have paid. */
export const earningsOf = (jobs: readonly Paid[], doneStatus: string, total?: number) =>
  total ??
  round2(
    sumBy(jobs, ({ status, isTest, driverPayoutEur = 0 }) =>
      status === doneStatus && !isTest ? driverPayoutEur : 0,
    ),
  );
