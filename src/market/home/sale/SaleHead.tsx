/*
 * Draws the top of the sale card: names, a line for today's special day, the countdown and the day
 * chips. `saleClock` works out the days, today and the time left from the event and the current
 * time, and a timer brings in a new time at intervals. The chosen day belongs to the parent, so a
 * press only reports the key.
 */
import { blackFridayStrings } from '@/config/season/blackFridayStrings';
import { BLACK_FRIDAY_GOLD } from '@/config/season/season';
import { serverNow } from '@/core/http/serverClock';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useNow } from '@/lib/useNow';
import { rowStyles } from '@/market/home/rowStyles';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { SaleChip } from './SaleChip';
import { saleClock } from './saleClock';
import type { SaleEvent } from './SaleEvent';

/**
 * Half a minute, so the countdown lags by about 30 seconds at most.
 */
const TICK_MS = 30_000;
const GOLD = { color: BLACK_FRIDAY_GOLD };

interface Props {
  event: SaleEvent;
  /**
   * Undefined means the whole event, which is also what the first chip reports.
   */
  day: string | undefined;
  onChooseDay: (day: string | undefined) => void;
}

/** What follows the clock: the countdown and the days that can still be chosen. */
export function SaleHead({ event, day, onChooseDay }: Props) {
  const strings = usePack(blackFridayStrings);
  // Time is read from the server's clock, so a wrong clock on the device does not shift the
  // countdown or the days on offer.
  const now = useNow(TICK_MS, serverNow);

  const { days, today, left } = saleClock(event, now);
  // Undefined is a real key here, for the chip that covers all days. A day missing from the map is
  // labelled with its own key.
  const labels = new Map([
    [undefined, strings.dayAll],
    ['blackfriday', strings.dayBlackfriday],
    ['cybermonday', strings.dayCybermonday],
  ]);

  // With 2 days left the text with days is used; once `left.d` is 0 the wording for hours takes
  // over, so "0 days" is not shown. The chips start with undefined and follow the order of `days`.
  return (
    <View style={rowStyles.gutter}>
      <Typography variant="eyebrow" style={GOLD}>
        {strings.eventEyebrow}
      </Typography>
      <Typography role="heading" variant="title" color="white" style={styles.title}>
        {strings.eventName}
      </Typography>
      {today && (
        <Typography color="white">
          {today.key === 'cybermonday' ? strings.todayCybermonday : strings.todayBlackfriday}
        </Typography>
      )}
      <Typography variant="strong" style={GOLD}>
        {fill(left.d > 0 ? strings.endsIn : strings.endsInHours, left)}
      </Typography>
      <View style={styles.days}>
        {[undefined, ...days.map(({ key }) => key)].map((key) => (
          <SaleChip
            key={key ?? ''}
            label={labels.get(key) ?? key ?? ''}
            tint={BLACK_FRIDAY_GOLD}
            selected={key === day}
            onPress={() => onChooseDay(key)}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { fontSize: 28, lineHeight: 37 },
  days: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 12 },
});
