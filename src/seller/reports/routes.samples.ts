/*
 * Gives example parameters for three report screens; the sales series pairs four dates with four
 * values, so x and y must keep equal lengths.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  ReportHomePage: { member: 'sofia' },
  ReportsStore: { member: 'sofia' },
  SalesStore: {
    member: 'sofia',
    params: {
      reportData: 'salesAnalytics',
      data: {
        headerTitle: 'Total sales',
        amount: 312.5,
        x: ['2025-03-01', '2025-03-04', '2025-03-08', '2025-03-10'],
        y: [48, 120.5, 0, 144],
      },
      dayCounts: 10,
    },
  },
};
