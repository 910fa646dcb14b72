/*
 * Shows the value, number and price of a member's shares on a red band. Loading depends on both
 * the screen being watched and the feature being on. A second feature swaps the wording for
 * neutral terms but leaves the figures as they are.
 */
import { useFeature } from '@/config/appConfigStore';
import { writeDate } from '@/core/format/intl';
import { usd } from '@/core/format/money/fiat';
import { useLanguage } from '@/i18n/appLanguage';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useLoadWhile } from '@/lib/useLoadWhile';
import { Figure } from '@/money/balance/Figure';
import { useBankAccountActive } from '@/money/bank/useBankAccountActive';
import { formatShares } from '@/money/shares/formatShares';
import { getCvrqAllocation } from '@/money/shares/getCvrqAllocation';
import { useIsWatched } from '@/navigation/useIsWatched';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { BandedCard } from './BandedCard';
import { shareholderStrings } from './shareholderStrings';

/**
 * Only null means unknown and gives a dash; a value of 0 is still written as an amount.
 */
const dollars = (value: number | null) => (value === null ? '—' : usd(value));

/** Hidden once the member has a bank account, whose dashboard shows the same holding. */
export function ShareholderCard() {
  const s = usePack(shareholderStrings);
  // Dates follow Italian for that language and US English for any other.
  const dateLocale = useLanguage() === 'it' ? 'it-IT' : 'en-US';
  const isOffered = useFeature('cvrqSharesCard');
  const isNeutral = useFeature('neutralCopy');
  // The hook stands on the left of && so that it runs on every render; the other way round it
  // would be skipped while the feature is off, and the order of hooks would change.
  const allocation = useLoadWhile(useIsWatched() && isOffered, getCvrqAllocation);
  const hasBankAccount = useBankAccountActive();
  // Stays below all the hooks for the same reason. The optional chaining also hides the card while
  // there is no allocation.
  if (!isOffered || !allocation?.hasAllocation || hasBankAccount) return null;

  const { usdValue, provisionalShares, distributedShares, pricePerShareUsd, updatedAt } = allocation;
  // The shares shown are provisional and distributed ones together, so 10 and 5 give 15. The
  // custody text and the update date are joined with nothing between them, so a space has to come
  // from the strings themselves. Without updatedAt only the custody text remains.
  return (
    <BandedCard
      band="red"
      eyebrow={isNeutral ? s.neutralEyebrow : s.eyebrow}
      figure={dollars(usdValue)}
      caption={s.value}
    >
      <View style={styles.columns}>
        <Figure
          label={isNeutral ? s.units : s.shares}
          value={formatShares(provisionalShares + distributedShares)}
        />
        <Figure label={isNeutral ? s.pricePerUnit : s.pricePerShare} value={dollars(pricePerShareUsd)} />
      </View>
      <Typography variant="caption">
        {s.custody}
        {updatedAt && fill(s.updated, { date: writeDate(updatedAt, dateLocale, { dateStyle: 'medium' }) })}
      </Typography>
    </BandedCard>
  );
}

const styles = StyleSheet.create({
  columns: { flexDirection: 'row', gap: 12 },
});
