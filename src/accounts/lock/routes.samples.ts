import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  'security-flow': {},
  EnablePin: { params: { type: 'init' } },
  EnableSetting: { params: { biometryType: 'FaceID' } },
};
