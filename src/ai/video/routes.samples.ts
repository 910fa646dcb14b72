/*
 * Sample params for the AI video routes; only the result needs any.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  AiVideoStudio: {},
  AiVideoResult: { params: { jobId: '8001' } },
  AiVideoList: {},
};
