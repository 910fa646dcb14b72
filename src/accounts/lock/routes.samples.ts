/*
 * Supplies example params for the three lock routes. `EnablePin` has one for each stage and one
 * for a mismatch, and `way` names those after the first.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  'security-flow': { params: { email: 'ava@example.com' } },
  EnablePin: [
    { params: { type: 'init' } },
    { way: 'the second entry', params: { type: 'confirm', biometryType: 'FaceID', pinChoose: '1234' } },
    {
      way: 'after two entries that differ',
      params: { type: 'init', biometryType: 'FaceID', isVerifyFail: true },
    },
    { way: 'to unlock', params: { type: 'validate', biometryType: 'TouchID' } },
  ],
  EnableSetting: { params: { biometryType: 'FaceID' } },
};
