import { isOvertaken } from '@/core/http/readFailure';
import { createChoice } from '@/core/sending/createChoice';
import { getPack } from '@/i18n/usePack';

import { Fans } from './Fans';
import { notifyFansChanged } from './fansCache';
import { fansStrings } from './fansStrings';
import { fansError } from './fansTexts';

const renewals = createChoice<boolean>({
  send: Fans.autoRenew,
  read: async (creatorId) => (await Fans.card(creatorId)).subscription?.autoRenew,
});

/** Whether a subscription goes on, and costs, after the period that is paid. */
export async function chooseRenewal(creatorId: string, autoRenew: boolean): Promise<void> {
  // A refusal means that the screens are out of date.
  await renewals.choose(creatorId, autoRenew).finally(notifyFansChanged);
}

/** What a failed choice says: the period may have ended while the member was looking at it. */
export const renewalError = (error: unknown): string =>
  isOvertaken(error) ? getPack(fansStrings).faExpired : fansError(error);
