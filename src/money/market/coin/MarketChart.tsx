/*
 * Draws a series as a filled line with dollar ticks, or a loading state, or a note that there is
 * no data. It measures its own width, lets plotSeries turn the points into paths, and lays the
 * tick labels as text over the SVG.
 */
import { useState } from 'react';
import Svg, { Line, Path } from 'react-native-svg';

import type { ChartPoint } from '@/core/format/getFilteredChartData';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { coinMarketStrings } from '@/money/market/coinMarketStrings';
import { StyleSheet, View } from '@/ui/primitives';
import { LoadingState } from '@/ui/states/LoadingState';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { plotSeries } from './plotSeries';

const HEIGHT = 200;
/**
 * Also the top of the plot area: a label sits this far above its tick line, so the highest
 * possible tick, at 18, has its label at 0 and still inside the frame.
 */
const LABEL_HEIGHT = 18;

interface Props {
  series: readonly ChartPoint[];
  /**
   * Takes precedence over the series: while it is true, points already at hand are not drawn.
   */
  loading: boolean;
  lineColor?: string;
}

export function MarketChart({ series, loading, lineColor = P.mute }: Props) {
  const { noDataFound } = useStrings();
  const { chart } = usePack(coinMarketStrings);
  const [width, setWidth] = useState(0);
  // The width is 0 until the first layout, which sets it and draws the plot again. The bottom is
  // 199, one short of the height, so that the base line is not cut off at the edge. An empty
  // series gives false and leads to the note.
  const plot = series.length > 0 && plotSeries(series, { width, top: LABEL_HEIGHT, bottom: HEIGHT - 1 });

  return (
    <View style={styles.frame} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      {loading ? (
        <LoadingState />
      ) : plot ? (
        <View role="img" aria-label={chart}>
          <Svg width={width} height={HEIGHT}>
            {plot.ticks.map(({ label, y }) => (
              <Line key={label} x1={0} x2={width} y1={y} y2={y} stroke={P.mute} strokeOpacity={0.4} />
            ))}
            <Path d={plot.area} fill={lineColor} fillOpacity={0.2} />
            <Path d={plot.line} fill="none" stroke={lineColor} strokeWidth={2} />
          </Svg>
          {plot.ticks.map(({ label, y }) => (
            <Typography key={label} variant="caption" style={[styles.tick, { top: y - LABEL_HEIGHT }]}>
              {label}
            </Typography>
          ))}
        </View>
      ) : (
        <Typography variant="heading" color="mute" center>
          {noDataFound}
        </Typography>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { height: HEIGHT, justifyContent: 'center' },
  tick: { position: 'absolute', start: 10 },
});
