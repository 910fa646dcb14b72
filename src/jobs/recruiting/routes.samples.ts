/*
 * Example parameters for the recruiting screens, with `corvinPostJob` shown empty, with `mine` and
 * with a `jobId`.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  corvinPostJob: [
    {},
    { way: 'one’s own posts', params: { mine: true } },
    { way: 'an old post', params: { jobId: '2' } },
  ],
  corvinJobApplicants: { params: { jobId: '2' } },
  corvinRecruiter: {},
  corvinMyApplications: {},
};
