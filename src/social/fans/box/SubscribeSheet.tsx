/*
 * Connects a chosen plan to the payment sheet. The plan gives the first price, and a fresh card
 * gives the current one when the sheet asks for it. Paying sends the months of the plan along with
 * the token and the request id.
 */
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useLastPresent } from '@/lib/useLastPresent';
import type { CreatorPlan } from '@/social/fans/CreatorCard';
import { Fans } from '@/social/fans/Fans';
import { fansStrings } from '@/social/fans/fansStrings';
import { monthsLabel } from '@/social/fans/fansTexts';
import { type FansPrice, PaySheet } from '@/social/fans/pay/PaySheet';

interface Props {
  userId: string;
  name: string;
  /** The sheet shows while there is one. */
  plan: CreatorPlan | undefined;
  onClose: () => void;
}

export function SubscribeSheet({ userId, name, plan, onClose }: Props) {
  const strings = usePack(fansStrings);
  // The last plan stays available after the prop is cleared, so the sheet still has its title and
  // price while it closes. Before a first choice nothing is drawn.
  const shown = useLastPresent(plan);
  if (!shown) return null;

  // Loads the card again, as the price or the subscription may have changed since the choice. The
  // plan is found by its months, because the new card brings new objects. Gives undefined when
  // that length is no longer offered.
  async function priceNow(): Promise<FansPrice | 'paid' | undefined> {
    const { plans, subscription } = await Fans.card(userId);
    if (subscription?.active) return 'paid';
    const plan = plans.find(({ months }) => months === shown?.months);
    return plan && { amountEur: plan.eur, exact: plan };
  }

  return (
    <PaySheet
      visible={plan !== undefined}
      what={['subscription', userId]}
      title={fill(strings.faSubscribeTo, { name })}
      amountEur={shown.eur}
      exact={shown}
      priceNow={priceNow}
      note={fill(strings.faPlanNote, { months: monthsLabel(strings, shown.months) })}
      onPay={(token, requestId) => Fans.subscribe(userId, shown.months, token, requestId)}
      onClose={onClose}
    />
  );
}
