import { matcherFor } from '@/lib/matcherFor';
import type { Tone } from '@/ui/theme/tones';

import type { StoreCampaign } from './StoreCampaign';

export type CampaignAction = 'activate' | 'cancel' | 'reactivate' | 'delete' | 'stop';

interface Look {
  /** A key of the campaigns' texts. */
  label: 'active' | 'paused' | 'completed' | 'deleted' | null;
  tone: Tone;
  /** In the order of the action sheet. */
  actions: readonly CampaignAction[];
}

const ACTIVE: Look = { label: 'active', tone: 'success', actions: ['cancel', 'stop'] };

/** By the server's words, which are compared exactly. */
const LOOKS: Readonly<Record<string, Look>> = {
  Active: ACTIVE,
  Stop: { label: 'paused', tone: 'warning', actions: ['activate', 'delete'] },
  // The one status that reads the same in every language.
  'Daily Budget Achieved': { label: null, tone: 'info', actions: ['activate'] },
  Completed: { label: 'completed', tone: 'neutral', actions: ['reactivate'] },
  Cancel: { label: 'deleted', tone: 'danger', actions: ['activate'] },
};

export const lookOf = (status: string): Look =>
  (Object.hasOwn(LOOKS, status) ? LOOKS[status] : undefined) ?? { ...ACTIVE, actions: [] };

/** By tab, what the status must contain. */
export const TABS = { All: '', Active: 'Active', Paused: 'Stop', Completed: 'Completed' };

export function isShown({ id, campaignName, store, status }: StoreCampaign, filter: string, search: string) {
  return status.includes(filter) && matcherFor(search)(campaignName, store?.name, status, id);
}
