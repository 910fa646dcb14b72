/*
 * Gives sample params for the routes; only `ZibboAiDraft` needs an id.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  ZibboAiWizard: {},
  ZibboAiDraft: { params: { id: '7001' } },
  ZibboAiDrafts: {},
};
