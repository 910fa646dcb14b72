/*
 * Puts together the page of an active creator: three figures, the offer form, an explanation of
 * the payout and the latest payments. The profile comes from the parent, while the earnings are
 * loaded here. The page doesn't wait for them: until they arrive the figures show a placeholder
 * and the list of payments draws nothing.
 */
import { sumBy } from 'es-toolkit';

import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import type { CreatorProfile } from '@/social/fans/CreatorProfile';
import { Fans } from '@/social/fans/Fans';
import { creatorShare } from '@/social/fans/fansAmounts';
import { fansStrings } from '@/social/fans/fansStrings';
import { eur } from '@/social/fans/fansTexts';
import { useFansLoad } from '@/social/fans/useFansLoad';
import { FigureTile } from '@/ui/FigureTile';
import { StyleSheet, View } from '@/ui/primitives';

import { LatestPayments } from './LatestPayments';
import { OfferCard } from './OfferCard';
import { TitledCard } from './TitledCard';

const UNKNOWN = '…';

export function Dashboard({ creator, onSaved }: { creator: CreatorProfile; onSaved: () => Promise<void> }) {
  const strings = usePack(fansStrings);
  const { data: earnings } = useFansLoad(['creator-earnings'], Fans.earnings);
  // The rate that comes with the earnings goes first. The one in the profile fills in before that,
  // so the explanation below has a share from the start.
  const keep = creatorShare(earnings?.commissionPct ?? creator.settings.commissionPct);

  // The fallback applies to missing values alone, so a creator without subscribers sees 0 and not
  // the placeholder. The gross figure adds up the kinds: 10 from subscriptions and 2.5 from tips
  // give 12.5.
  return (
    <>
      <View style={styles.figures}>
        <FigureTile label={strings.faActiveSubs} value={earnings?.activeSubscribers ?? UNKNOWN} />
        <FigureTile label={strings.faNotRenewing} value={earnings?.cancelling ?? UNKNOWN} />
        <FigureTile
          label={strings.faEarnedGross}
          value={earnings ? eur(sumBy(earnings.byKind, (kind) => kind.grossEur)) : UNKNOWN}
        />
      </View>
      <OfferCard creator={creator} onSaved={onSaved} />
      <TitledCard
        title={strings.faHowTitle}
        text={fill(strings.faHowBody, { keep, min: eur(creator.settings.minPayoutEur) })}
      />
      <LatestPayments payments={earnings?.recent ?? []} />
    </>
  );
}

const styles = StyleSheet.create({
  figures: { flexDirection: 'row', gap: 8 },
});
