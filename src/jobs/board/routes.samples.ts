/*
 * Example parameters for the board's routes; the job page needs an id.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  corvinJobs: {},
  corvinJob: { params: { jobId: '2' } },
};
