/*
 * Shows what was carried over from the old app: the total, a line for each credited source, an
 * earlier credit, interest and what is still pending. The amounts come from the loaded record, and
 * nothing is added up or converted here.
 */
import { formatNumber } from '@/core/format/formatNumber';
import { wholeVcvq } from '@/core/format/money/money';
import { env } from '@/env';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useLoadWhile } from '@/lib/useLoadWhile';
import { useIsWatched } from '@/navigation/useIsWatched';
import { Line } from '@/ui/checkout/Line';
import { Typography } from '@/ui/text/Typography';

import { BandedCard } from './BandedCard';
import { cardStrings } from './cardStrings';
import { getLegacyMigration, LEGACY_SOURCES } from './getLegacyMigration';

/**
 * Maps a source to the name of its text in cardStrings, so a new entry in LEGACY_SOURCES needs one
 * here too.
 */
const SOURCE_LABELS = { qvr: 'lmQvr', staking: 'lmStaking', saving_qvr: 'lmSaving', ico: 'lmIco' } as const;

/**
 * The default token suits the source amounts and the interest; pending entries pass their own.
 */
const held = (amount: number, token = 'QVR') => `${formatNumber(amount, 'en-US', 0, 2)} ${token}`;

export function LegacyMigrationCard() {
  const s = usePack(cardStrings);
  const record = useLoadWhile(useIsWatched(), getLegacyMigration);
  // Pending entries are enough to show the card, even while migrated is still false.
  if (!record || !(record.migrated || record.pending.length > 0)) return null;

  const { totalVcvq, source, credited, priorManualVcvq, stakingInterestQvr, pending } = record;
  // A source is listed by what was credited, not by what was held, so one with a credit of 0 is
  // left out. The earlier credit is shown with a minus sign. Pending entries have no id, hence the
  // index as key.
  return (
    <BandedCard band="dark" eyebrow={s.lmTitle} figure={wholeVcvq(totalVcvq)} caption={s.lmTotal}>
      <Typography variant="caption">{s.lmSub}</Typography>
      {LEGACY_SOURCES.filter((key) => credited[key] > 0).map((key) => (
        <Line
          key={key}
          label={s[SOURCE_LABELS[key]]}
          value={`${held(source[key])} → ${wholeVcvq(credited[key])}`}
        />
      ))}
      {priorManualVcvq > 0 && <Line label={s.lmPrior} value={`−${wholeVcvq(priorManualVcvq)}`} />}
      {stakingInterestQvr > 0 && (
        <>
          <Line label={s.lmInterest} value={held(stakingInterestQvr)} />
          <Typography variant="caption">{s.lmInterestNote}</Typography>
        </>
      )}
      {pending.map(({ amount, token }, index) => (
        <Line key={index} label={s.lmPending} value={held(amount, token)} />
      ))}
      <Typography variant="caption" selectable>
        {fill(s.lmSupport, { email: env.supportEmail })}
      </Typography>
    </BandedCard>
  );
}
