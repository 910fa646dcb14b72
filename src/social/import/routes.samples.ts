/*
 * Gives both social import routes a sample with the member amara.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  SocialAccounts: { member: 'amara' },
  SocialImport: { member: 'amara' },
};
