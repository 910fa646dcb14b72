/*
 * Draws the subscriptions from a load that the parent owns. Without data there is a loader, or an
 * error with a retry; with data, a later error is only a notice above the list. A card's new
 * renewal setting is written into that load with `update`, which replaces the entry of the same
 * creator.
 */
import { usePack } from '@/i18n/usePack';
import type { Load } from '@/lib/useLoad';
import type { FanSubscription } from '@/social/fans/CreatorCard';
import { FansErrorNotice } from '@/social/fans/FansErrorNotice';
import { fansStrings } from '@/social/fans/fansStrings';
import { fansError } from '@/social/fans/fansTexts';
import { ErrorState } from '@/ui/states/ErrorState';
import { LoadingState } from '@/ui/states/LoadingState';
import { Notice } from '@/ui/states/Notice';

import { SubscriptionCard } from './SubscriptionCard';

export function Subscriptions({
  source: { data, error, reload, update },
}: {
  source: Load<FanSubscription[]>;
}) {
  const strings = usePack(fansStrings);
  // An empty array passes this check: it is an answer, and leads to the `faNoSubs` notice unless
  // there is an error too.
  if (!data)
    return error ? <ErrorState message={fansError(error, strings)} onRetry={reload} /> : <LoadingState />;

  return (
    <>
      <FansErrorNotice error={error} />
      {data.length === 0 && !error && <Notice tone="neutral" icon="star" message={strings.faNoSubs} />}
      {data.map((subscription) => (
        <SubscriptionCard
          key={subscription.creatorId}
          subscription={subscription}
          onRenewal={(autoRenew) =>
            update((all) =>
              all.map((one) => (one.creatorId === subscription.creatorId ? { ...one, autoRenew } : one)),
            )
          }
        />
      ))}
    </>
  );
}
