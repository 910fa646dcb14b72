/*
 * Shows a chip with the time left until `endsAt`, measured against the server's clock and worked
 * out anew as `useNow` ticks.
 */
import { serverNow } from '@/core/http/serverClock';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { splitTime } from '@/lib/splitTime';
import { useNow } from '@/lib/useNow';
import type { SeasonPalette } from '@/rewards/season/client/seasonPalettes';
import { seasonStrings } from '@/rewards/season/client/seasonStrings';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

const PERIOD_MS = 30_000;

/** What is left of the season. One without an end shows nothing. */
export function SeasonTimer({ endsAt, pal }: { endsAt: string; pal: SeasonPalette }) {
  const strings = usePack(seasonStrings);
  const leftMs = Date.parse(endsAt) - useNow(PERIOD_MS, serverNow);
  // `Date.parse` gives NaN for text it cannot read. NaN is not above zero, so without this return
  // the chip would say that the season had ended.
  if (Number.isNaN(leftMs)) return null;

  const left = splitTime(leftMs);
  // The `hm` text takes over once `d` is down to 0. At zero or below this text goes unused, as the
  // chip then shows `ended`.
  const text = fill(left.d > 0 ? strings.dh : strings.hm, left);
  return (
    <View style={[styles.chip, { backgroundColor: pal.chipBg }]}>
      <Icon name="clock" size={13} color={pal.chipText} />
      <Typography variant="caption" style={{ color: pal.chipText }}>
        {leftMs > 0 ? text : strings.ended}
      </Typography>
    </View>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderRadius: 999,
  },
});
