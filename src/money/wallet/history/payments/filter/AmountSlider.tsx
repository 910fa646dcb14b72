/*
 * A slider with two thumbs over a fixed row of uneven stops. Amounts come in as props and are
 * mapped to stop indexes for drawing; a thumb reports a new index, which is mapped back to an
 * amount for `onChange`. Only the measured track width is kept here. The captions show the exact
 * amounts, even where these lie between two stops.
 */
import { clamp } from 'es-toolkit';
import { useState } from 'react';

import { formatTokenAmount } from '@/core/format/money/tokenAmounts';
import { usePack } from '@/i18n/usePack';
import { payHistoryStrings } from '@/money/wallet/history/payments/payHistoryStrings';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { MAX_AMOUNT } from './FilterDraft';
import { Thumb, THUMB_TARGET } from './Thumb';

// On an even scale every everyday amount would lie within the first pixel.
const STOPS = [0, 5, 10, 25, 50, 100, 250, 500, 1000, 5000, 10_000, 100_000, MAX_AMOUNT];
const LAST_STOP = STOPS.length - 1;

/**
 * Rounds down to the nearest stop: 30 gives index 3, the stop of 25. The stops must stay in
 * ascending order for this.
 */
const stopOf = (amount: number) => STOPS.findLastIndex((stop) => stop <= amount);

interface Props {
  low: number;
  high: number;
  onChange: (low: number, high: number) => void;
}

export function AmountSlider({ low, high, onChange }: Props) {
  const strings = usePack(payHistoryStrings);
  // Starts at the width of one thumb, so the stop width is 0 and both thumbs rest at the start
  // until the layout is measured.
  const [width, setWidth] = useState(THUMB_TARGET);
  // One thumb width is taken off because a thumb is placed by its starting edge. A track of 284
  // leaves 240 for 12 steps, 20 each, and the last thumb ends flush with the track.
  const stopWidth = (width - THUMB_TARGET) / LAST_STOP;
  // The low thumb stops one short of the end, which leaves the high one a stop of its own.
  const lowStop = Math.min(stopOf(low), LAST_STOP - 1);
  // Keeps the thumbs at least one stop apart even for equal amounts: 100 and 100 stand at stops 5
  // and 6. This moves only the drawing, not the amounts.
  const highStop = clamp(stopOf(high), lowStop + 1, LAST_STOP);

  // Each thumb is bounded by the other one's stop, so they cannot cross. The end that is not moved
  // is passed on unrounded: with 30 to 700, moving the low thumb up one stop reports 50 and 700.
  return (
    <View style={styles.slider}>
      <View style={styles.track} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
        <View style={styles.rail}>
          <View
            style={[
              styles.railSelected,
              { marginStart: lowStop * stopWidth, width: (highStop - lowStop) * stopWidth },
            ]}
          />
        </View>
        <Thumb
          name="low"
          label={strings.lowestAmount}
          amount={low}
          stop={lowStop}
          min={0}
          max={highStop - 1}
          stopWidth={stopWidth}
          onMove={(stop) => onChange(STOPS[stop] ?? low, high)}
        />
        <Thumb
          name="high"
          label={strings.highestAmount}
          amount={high}
          stop={highStop}
          min={lowStop + 1}
          max={LAST_STOP}
          stopWidth={stopWidth}
          onMove={(stop) => onChange(low, STOPS[stop] ?? high)}
        />
      </View>
      <View style={styles.ends}>
        <Typography variant="caption">{formatTokenAmount(low)}</Typography>
        <Typography variant="caption">{formatTokenAmount(high)}</Typography>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  slider: { marginTop: 8 },
  track: { height: THUMB_TARGET, justifyContent: 'center' },
  rail: { height: 2, marginHorizontal: THUMB_TARGET / 2, borderRadius: 2, backgroundColor: P.edge },
  railSelected: { height: 2, borderRadius: 2, backgroundColor: P.red },
  ends: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 12 },
});
