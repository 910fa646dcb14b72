/*
 * Lists the ways to earn the reward token, with the amount and the progress of each.
 * describeEarnRule supplies the texts and the reached state of a rule, and this component only
 * lays them out. A reached rule stays in the list, with a tick in place of its icon and a dimmed
 * amount.
 */
import { compact } from 'es-toolkit';

import { tokenText } from '@/core/format/money/money';
import { usePack } from '@/i18n/usePack';
import type { EarnSummary } from '@/money/balance/client/ActivityRewards';
import { RowsCard } from '@/money/balance/RowsCard';
import { SectionTitle } from '@/ui/checkout/SectionTitle';
import { Icon } from '@/ui/icons/Icon';
import { CvqLogo } from '@/ui/marks/CvqLogo';
import { StyleSheet, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { Typography } from '@/ui/text/Typography';
import { brand } from '@/ui/theme/brand';
import { P } from '@/ui/theme/P';

import { cardStrings } from './cardStrings';
import { describeEarnRule } from './describeEarnRule';

export function EarnVcvqCard({ summary }: { summary: EarnSummary | null }) {
  const s = usePack(cardStrings);
  // Covers both a summary that is null and one with earning switched off. It stands after the
  // hook, which must run on every render.
  if (!summary?.enabled) return null;

  const { rules, profileMissing, totalEarned } = summary;
  const total = `${s.walletEarnTotal}: ${tokenText(totalEarned, 'vCVQ')}`;

  // The total appears only above 0. compact drops the undefined results that describeEarnRule
  // gives for unknown kinds, so the destructuring below never meets one. Rows are keyed by kind,
  // so a kind should occur only once in the rules.
  return (
    <View>
      <SectionTitle
        title={s.walletEarnTitle}
        right={totalEarned > 0 && <Typography variant="caption">{total}</Typography>}
      />
      <RowsCard>
        {compact(rules.map((rule) => describeEarnRule(rule, profileMissing, s))).map(
          ({ kind, icon, label, hint, amount, isReached }) => (
            <ListRow
              key={kind}
              title={label}
              subtitle={hint}
              leading={
                <View style={[brand.iconTile, isReached && styles.reachedTile]}>
                  <Icon name={isReached ? 'check' : icon} size={16} color={isReached ? P.ink : P.onYellow} />
                </View>
              }
              trailing={
                <View style={[styles.amount, isReached && styles.dimmed]}>
                  <Typography variant="strong">+{amount}</Typography>
                  <CvqLogo size={16} />
                </View>
              }
            />
          ),
        )}
      </RowsCard>
    </View>
  );
}

/**
 * Listed after the base tile style above, so its background replaces the tile's own.
 */
const styles = StyleSheet.create({
  reachedTile: { backgroundColor: P.surface },
  amount: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  dimmed: { opacity: 0.45 },
});
