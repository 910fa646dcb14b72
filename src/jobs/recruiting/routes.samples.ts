import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  corvinPostJob: {},
  corvinJobApplicants: { params: { jobId: '2' } },
  corvinRecruiter: {},
  corvinMyApplications: {},
};
