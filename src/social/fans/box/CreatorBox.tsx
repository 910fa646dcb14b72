/*
 * Draws what a profile offers once its card says the user is a creator. The loaded card leads to
 * one of three contents: the creator's own price with a way to the dashboard, the plans a visitor
 * can buy, or the subscription that already runs. Choosing a plan stores it in state, which is
 * what opens the subscribe sheet. Both visitor contents open the same tip sheet. A renewal choice
 * is written back into the loaded card, so the card shows it without another load.
 */
import { useState } from 'react';

import { useFeature } from '@/config/appConfigStore';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useTurn } from '@/lib/useTurn';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import type { CreatorCard, CreatorPlan } from '@/social/fans/CreatorCard';
import { Fans } from '@/social/fans/Fans';
import { fansStrings } from '@/social/fans/fansStrings';
import { fansStyles } from '@/social/fans/fansStyles';
import { creatorStats, eur, FANS_NAME } from '@/social/fans/fansTexts';
import { TipSheet } from '@/social/fans/pay/TipSheet';
import { useFansLoad } from '@/social/fans/useFansLoad';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Card } from '@/ui/Card';
import { EyebrowPill } from '@/ui/marks/EyebrowPill';
import { useSheet } from '@/ui/overlays/useSheet';
import { Typography } from '@/ui/text/Typography';

import { PlanList } from './PlanList';
import { RunningSubscription } from './RunningSubscription';
import { SubscribeSheet } from './SubscribeSheet';

interface Props {
  userId: string;
  name: string;
  mine: boolean;
}

/** A creator's offer on their profile. Draws nothing for other members. */
export function CreatorBox({ userId, name, mine }: Props) {
  const strings = usePack(fansStrings);
  const fansOn = useFeature('fans');
  // The key carries the user's id, so the cards of two profiles are kept apart. It is null while
  // the feature is off.
  const {
    data: card,
    status,
    isBehind,
    update,
  } = useFansLoad(fansOn ? ['creator-card', userId] : null, () => Fans.card(userId));
  // Holds both the choice and whether the subscribe sheet is open: undefined means closed, so
  // closing has to clear it.
  const [plan, setPlan] = useState<CreatorPlan>();
  const tip = useSheet();
  const isLate = useTurn(status === 'loading', status === 'failed');

  // The order of the cases matters. Creators looking at their own profile get their price before
  // the subscription is looked at, so they are not offered their own plans.
  function offerOf({ priceEur, plans, subscription }: CreatorCard) {
    if (mine) return <OwnOffer priceEur={priceEur} />;
    // They may have subscribed by now, if the answer to that was lost.
    if (!subscription?.active)
      return isBehind ? null : <PlanList plans={plans} onChoose={setPlan} onTip={tip.open} />;
    // The update keeps an absent subscription absent. Spreading it without that check would leave
    // an object holding autoRenew alone, with no status or period end.
    return (
      <RunningSubscription
        userId={userId}
        subscription={subscription}
        onRenewal={(autoRenew) =>
          update((now) => ({ ...now, subscription: now.subscription && { ...now.subscription, autoRenew } }))
        }
        onTip={tip.open}
      />
    );
  }

  // The sheets stand outside the card, so that a receipt outlasts a reload that fails.
  return (
    <>
      {!isLate && card?.isCreator && (
        <Card style={fansStyles.stack}>
          <EyebrowPill label={`★ ${FANS_NAME}`} />
          <Typography variant="mono" color="mute">
            {creatorStats(strings, card)}
          </Typography>
          {offerOf(card)}
        </Card>
      )}
      <SubscribeSheet userId={userId} name={name} plan={plan} onClose={() => setPlan(undefined)} />
      <TipSheet visible={tip.visible} userId={userId} name={name} onClose={tip.close} />
    </>
  );
}

/**
 * Kept apart from the visitor contents because it needs the price alone. The button opens the fans
 * screen on its creator tab.
 */
function OwnOffer({ priceEur }: { priceEur: number }) {
  const strings = usePack(fansStrings);

  return (
    <>
      <Typography>{fill(strings.faYourPrice, { price: eur(priceEur) })}</Typography>
      <BrandButton
        small
        variant="ghost"
        title={strings.faDashboard}
        onPress={() => navigate(screens.corvantaFans, { tab: 'creator' })}
      />
    </>
  );
}
