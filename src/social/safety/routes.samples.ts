import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = { ReportPage: { params: { postId: '303' } }, ReportSuccessPage: {} };
