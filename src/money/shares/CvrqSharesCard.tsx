/*
 * Shows the member's shares with their dollar value, split into provisional and distributed ones.
 * The allocation comes from the server, while feature flags decide whether the card is offered and
 * which wording it uses. It renders nothing until the allocation has loaded, so a screen can mount
 * it without checking first.
 */
import { useFeature } from '@/config/appConfigStore';
import { useLoad } from '@/lib/useLoad';
import { Figure } from '@/money/balance/Figure';
import { useBankAccountActive } from '@/money/bank/useBankAccountActive';
import { Card } from '@/ui/Card';
import { EyebrowPill } from '@/ui/marks/EyebrowPill';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { formatShares } from './formatShares';
import { formatUsd } from './formatUsd';
import { getCvrqAllocation } from './getCvrqAllocation';

// The same in every language.
const NEUTRAL_WORDING = {
  eyebrow: 'CVRQ · CORVANTA ALLOCATION',
  unit: 'unità',
  note: 'Valutazione custodita su Tessvale. La distribuzione on-chain ai wallet arriverà più avanti.',
};
const SHARES_WORDING = {
  eyebrow: 'CVRQ · CORVANTA SHARES',
  unit: 'azione',
  note: 'Valutazione custodita su Tessvale. La distribuzione on-chain ai wallet dei soci arriverà al mint/listing.',
};

/**
 * All hooks run before the early return, since React needs the same hooks in the same order on
 * each render.
 */
export function CvrqSharesCard() {
  const { data: allocation } = useLoad(['cvrq-allocation'], getCvrqAllocation);
  const isOffered = useFeature('cvrqSharesCard');
  // The flag changes the eyebrow, the unit after the price and the note; the figures stay the
  // same.
  const wording = useFeature('neutralCopy') ? NEUTRAL_WORDING : SHARES_WORDING;
  const hasBankAccount = useBankAccountActive();
  // Covers loading and a failed load too, as `allocation` is then undefined. A member with an
  // active bank account doesn't get the card.
  if (!allocation?.hasAllocation || !isOffered || hasBankAccount) return null;

  const { provisionalShares, distributedShares, pricePerShareUsd, usdValue } = allocation;
  // Without a known price the line ends after the number of shares. A price of 12.5 adds " ·
  // $12.5/azione", or "/unità" in the neutral wording.
  const price = pricePerShareUsd === null ? '' : ` · ${formatUsd(pricePerShareUsd)}/${wording.unit}`;

  return (
    <Card bold style={styles.card}>
      <View style={styles.row}>
        <Typography variant="eyebrow" style={styles.eyebrow}>
          {wording.eyebrow}
        </Typography>
        <EyebrowPill label={distributedShares > 0 ? 'DISTRIBUITO' : 'PROVVISORIO'} />
      </View>
      <View>
        <Typography variant="display">{formatUsd(usdValue)}</Typography>
        <Typography color="mute">{`${formatShares(provisionalShares + distributedShares)} CVRQ${price}`}</Typography>
      </View>
      <View style={[styles.row, styles.split]}>
        <Figure label="Provvisorio" value={formatShares(provisionalShares)} />
        <View style={styles.divider} />
        <Figure label="Distribuito" value={formatShares(distributedShares)} />
      </View>
      <Typography variant="caption">{wording.note}</Typography>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  eyebrow: { flex: 1, letterSpacing: 0.6 },
  split: { padding: 12, borderRadius: 12, backgroundColor: P.surfaceAlt },
  divider: { alignSelf: 'stretch', width: 1, backgroundColor: P.line },
});
