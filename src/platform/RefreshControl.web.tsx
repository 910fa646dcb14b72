import { useRef } from 'react';
import { ActivityIndicator, type GestureResponderEvent, type RefreshControlProps, View } from 'react-native';

/** As far as Android lets a finger pull before it counts. */
const PULL_PX = 64;

interface Spot {
  pageX: number;
  pageY: number;
}

/** The library's own draws nothing in a browser, and takes no pull. The scroll view is its only child. */
export function RefreshControl({
  refreshing,
  onRefresh,
  enabled = true,
  progressViewOffset = 0,
  tintColor,
  children,
  style,
}: RefreshControlProps) {
  const start = useRef<Spot>(undefined);

  function begin({ currentTarget, target, nativeEvent }: GestureResponderEvent) {
    const area: unknown = currentTarget;
    // A sheet that is open above tells its touches here too.
    const isInside = area instanceof HTMLElement && target instanceof Node && area.contains(target);
    const isAtTop = isInside && (area.firstElementChild?.scrollTop ?? 0) <= 0;
    start.current = enabled && !refreshing && isAtTop ? placeOf(nativeEvent) : undefined;
  }

  function end({ nativeEvent }: GestureResponderEvent) {
    const { pageX, pageY } = placeOf(nativeEvent);
    const from = start.current;
    start.current = undefined;
    if (from && pageY - from.pageY > PULL_PX && pageY - from.pageY > Math.abs(pageX - from.pageX))
      void onRefresh?.();
  }

  return (
    <View style={style} aria-busy={refreshing} onTouchStart={begin} onTouchEnd={end}>
      {children}
      {refreshing && (
        <View
          aria-hidden
          style={{
            position: 'absolute',
            top: progressViewOffset + 16,
            start: 0,
            end: 0,
            pointerEvents: 'none',
          }}
        >
          <ActivityIndicator color={tintColor} />
        </View>
      )}
    </View>
  );
}

const placeOf = ({ changedTouches }: GestureResponderEvent['nativeEvent']): Spot =>
  changedTouches[0] ?? { pageX: 0, pageY: 0 };
