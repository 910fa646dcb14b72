/*
 * Lists one won prize as a row: its icon, its name, the day until which it can be used, and a
 * badge with its status. The status decides most of it: only an unused prize shows its end and
 * gets the bright badge, and the other known ones get the muted chip colours. A status that does
 * not read as a known one leaves the badge out.
 */
import { useLocale } from '@/i18n/appLanguage';
import { fill } from '@/i18n/fill';
import { localDate } from '@/i18n/localDate';
import { usePack } from '@/i18n/usePack';
import { readOneOf } from '@/lib/read';
import { PrizeIcon } from '@/rewards/season/art/PrizeIcon';
import { prizeLabel } from '@/rewards/season/client/prizeLabel';
import type { SeasonPalette } from '@/rewards/season/client/seasonPalettes';
import type { SeasonPrize } from '@/rewards/season/client/SeasonPrize';
import { seasonStrings } from '@/rewards/season/client/seasonStrings';
import { prizeIconFor } from '@/rewards/season/rules/prizeIcon';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

/**
 * Each name is also the end of a string's key, as in st_granted, so a new status needs its own
 * string in the pack.
 */
const STATUSES = ['granted', 'unused', 'used', 'expired'] as const;

interface Props {
  prize: SeasonPrize;
  theme: string;
  pal: SeasonPalette;
}

/** A prize that the member has won. */
export function PrizeRow({ prize, theme, pal }: Props) {
  const strings = usePack(seasonStrings);
  const locale = useLocale();
  // A missing end becomes an empty text, which Date.parse reads as NaN like any other text that is
  // no date.
  const { kind, piece, expiresAt = '' } = prize;
  const status = readOneOf(prize.status, STATUSES);
  const isUnused = status === 'unused';
  // Guards the formatting below: an end that is no date would otherwise be printed as a broken
  // one.
  const hasEnd = isUnused && !Number.isNaN(Date.parse(expiresAt));

  return (
    <View style={[styles.row, { borderColor: pal.chipBg }]}>
      <PrizeIcon name={prizeIconFor(kind, theme, { piece })} size={34} pal={pal} />
      <View style={styles.texts}>
        <Typography variant="strong" numberOfLines={2} style={{ color: pal.text }}>
          {prizeLabel(strings, prize)}
        </Typography>
        {hasEnd && (
          <Typography variant="caption" style={{ color: pal.textMute }}>
            {fill(strings.validUntil, { date: localDate(expiresAt, locale).format('LL') })}
          </Typography>
        )}
      </View>
      {status && (
        <Typography
          variant="caption"
          style={[
            styles.status,
            isUnused
              ? { backgroundColor: pal.accent2, color: P.black }
              : { backgroundColor: pal.chipBg, color: pal.text },
          ]}
        >
          {strings[`st_${status}`]}
        </Typography>
      )}
    </View>
  );
}

/**
 * The badge is a text with a background, and iOS rounds its corners only with the overflow hidden.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 10, borderBottomWidth: 1 },
  texts: { flex: 1 },
  status: { paddingHorizontal: 10, paddingVertical: 3, borderRadius: 999, overflow: 'hidden' },
});
