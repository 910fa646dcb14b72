/*
 * Shows points on a map page inside a frame and sends them again whenever they change. Points
 * without a position are dropped first, and the rest become a JSON string that an effect hands to
 * the page once it has reported ready. The same ready count decides whether the button that fits
 * the view is shown.
 */
import { useEffect, useRef, useState } from 'react';

import { useStrings } from '@/i18n/useStrings';
import { LIVE_MAP_HTML, type MapPerson } from '@/maps/view/LIVE_MAP_HTML';
import { type MapHandle, MapView } from '@/maps/view/MapView';
import { IconButton } from '@/ui/buttons/IconButton';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

/** A marker. One without a position is left out. */
export interface FoodMapPoint extends Omit<MapPerson, 'lat' | 'lng' | 'me'> {
  lat?: number;
  lng?: number;
  /** Marks the member's own place. */
  me?: boolean;
}

interface Props {
  points: readonly FoodMapPoint[];
  /** What the map shows, for screen readers. */
  label: string;
  height?: number;
}

/**
 * Number.isFinite refuses undefined and NaN but accepts 0, so a point on the equator stays.
 */
const isPlaced = ({ lat, lng }: FoodMapPoint) => Number.isFinite(lat) && Number.isFinite(lng);

/** A few places on a framed map: a delivery with its courier, or a ride. */
export function FoodMap({ points, label, height = 220 }: Props) {
  const { viewAll } = useStrings();
  const mapRef = useRef<MapHandle>(null);
  const [readyCount, setReadyCount] = useState(0);
  // As a string, equal points compare equal even when the parent passes a new array on each
  // render, so the effect below does not run for nothing.
  const people = JSON.stringify(
    points.filter(isPlaced).map((point) => ({ ...point, me: point.me === true })),
  );

  // The count, unlike a flag, changes with each ready report, so a page that loads again gets its
  // people again. At 0 nothing is sent.
  useEffect(() => {
    if (readyCount > 0) mapRef.current?.call('setPeople', JSON.parse(people));
  }, [readyCount, people]);

  return (
    <View style={[styles.frame, { height }]}>
      <MapView
        ref={mapRef}
        page={LIVE_MAP_HTML}
        label={label}
        onReady={() => setReadyCount((count) => count + 1)}
      />
      {readyCount > 0 && (
        <IconButton
          icon="maximize"
          label={viewAll}
          size={16}
          onPress={() => mapRef.current?.call('fit')}
          style={styles.fit}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    borderRadius: 16,
    borderWidth: 2,
    borderColor: P.edge,
    overflow: 'hidden',
    backgroundColor: P.bg,
  },
  fit: {
    position: 'absolute',
    top: 8,
    end: 8,
    borderWidth: 2,
    borderColor: P.edge,
    backgroundColor: P.surface,
  },
});
