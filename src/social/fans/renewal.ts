import { createChoice } from '@/core/sending/createChoice';

import { Fans } from './Fans';
import { notifyFansChanged } from './fansCache';

const renewals = createChoice<boolean>({
  send: Fans.autoRenew,
  read: async (creatorId) => (await Fans.card(creatorId)).subscription?.autoRenew,
});

/** Whether a subscription goes on, and costs, after the period that is paid. */
export async function chooseRenewal(creatorId: string, autoRenew: boolean): Promise<void> {
  await renewals.choose(creatorId, autoRenew);
  notifyFansChanged();
}
