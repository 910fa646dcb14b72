import { sumBy } from 'es-toolkit';

import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import type { CreatorProfile } from '@/social/fans/CreatorProfile';
import { Fans } from '@/social/fans/Fans';
import { creatorShare } from '@/social/fans/fansAmounts';
import { fansStrings } from '@/social/fans/fansStrings';
import { eur } from '@/social/fans/fansTexts';
import { useFansLoad } from '@/social/fans/useFansLoad';
import { Card } from '@/ui/Card';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { LatestPayments } from './LatestPayments';
import { OfferCard } from './OfferCard';
import { TitledCard } from './TitledCard';

export function Dashboard({ creator, onSaved }: { creator: CreatorProfile; onSaved: () => Promise<void> }) {
  const strings = usePack(fansStrings);
  const { data, error } = useFansLoad(['creator-earnings'], Fans.earnings);
  const earnings = error ? undefined : data;
  const keep = creatorShare(earnings?.commissionPct ?? creator.settings.commissionPct);

  return (
    <>
      <View style={styles.figures}>
        <Figure label={strings.faActiveSubs} value={earnings?.activeSubscribers} />
        <Figure label={strings.faNotRenewing} value={earnings?.cancelling} />
        <Figure
          label={strings.faEarnedGross}
          value={earnings && eur(sumBy(earnings.byKind, (kind) => kind.grossEur))}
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

function Figure({ label, value = '…' }: { label: string; value?: string | number }) {
  return (
    <Card style={styles.figure}>
      <Typography variant="heading" numberOfLines={1} adjustsFontSizeToFit center>
        {value}
      </Typography>
      <Typography variant="caption" center>
        {label}
      </Typography>
    </Card>
  );
}

const styles = StyleSheet.create({
  figures: { flexDirection: 'row', gap: 8 },
  figure: { flex: 1, paddingHorizontal: 6 },
});
