/*
 * Shows who is live and who watches above the picture, and holds the buttons for turning the
 * camera and for closing. The viewer count and the faces come from one query by live id, while
 * everything else arrives as props. Whether a flip callback was given tells host from viewer: it
 * decides both if the camera button appears and how the close button is worded.
 */
import { liveStrings } from '@/calls/live/liveStrings';
import { TopViewersFaces } from '@/calls/live/viewers/TopViewersFaces';
import { useLiveViewers } from '@/calls/live/viewers/useLiveViewers';
import { compactCount } from '@/core/format/compactCount';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { IconButton } from '@/ui/buttons/IconButton';
import { MediaChip } from '@/ui/buttons/MediaChip';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { LiveBadge } from './LiveBadge';

interface Props {
  liveId: string;
  /** Absent until somebody has told it. */
  hostName?: string;
  /**
   * Left out when missing or empty, just like the host's name.
   */
  title?: string;
  onViewers: () => void;
  /** Only a host has a camera to turn. */
  onFlip?: () => void;
  /**
   * Serves both sides: the button reads as ending the live when there is a flip callback, and as
   * leaving it otherwise.
   */
  onClose: () => void;
}

export function LiveTopBar({ liveId, hostName, title, onViewers, onFlip, onClose }: Props) {
  const strings = usePack(liveStrings);
  // Until the query has data, the bar shows 0 viewers and no faces instead of waiting, so the way
  // out is there from the first render.
  const { count = 0, viewers = [] } = useLiveViewers(liveId).data ?? {};
  return (
    <View style={styles.bar}>
      <View style={styles.line}>
        <LiveBadge />
        <Touchable
          accessibilityLabel={fill(strings.liveViewersTitle, { n: count })}
          hitSlop={8}
          onPress={onViewers}
          style={styles.viewers}
        >
          <TopViewersFaces viewers={viewers} />
          <Icon name="eye" size={14} color={P.white} />
          <Text style={styles.count}>{compactCount(count)}</Text>
        </Touchable>
        <View style={styles.controls}>
          {onFlip && (
            <IconButton
              icon="refresh-cw"
              size={18}
              variant="overMedia"
              label={strings.liveFlip}
              onPress={onFlip}
            />
          )}
          <MediaChip icon="x" label={onFlip ? strings.liveEnd : strings.liveLeave} onPress={onClose} />
        </View>
      </View>
      {hostName ? (
        <Text numberOfLines={1} style={styles.host}>
          @{hostName}
        </Text>
      ) : null}
      {title ? (
        <Text numberOfLines={2} style={styles.title}>
          {title}
        </Text>
      ) : null}
    </View>
  );
}

/**
 * The host's name and the title lie straight on the picture and need a shadow to stay readable.
 * The count has a dark pill behind it and does without.
 */
const SHADOW = { textShadowColor: 'rgba(0,0,0,0.7)', textShadowRadius: 5 };

/**
 * The automatic start margin pushes the controls to the far end of the line. The pill is 30 high,
 * and the hit slop of 8 on each side makes it 46 to the touch.
 */
const styles = StyleSheet.create({
  bar: { gap: 4, paddingHorizontal: 12 },
  // With large letters, the way out stands below the rest.
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8, minHeight: 44 },
  controls: { flexDirection: 'row', alignItems: 'center', gap: 8, marginStart: 'auto' },
  viewers: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    height: 30,
    paddingHorizontal: 8,
    borderRadius: 15,
    backgroundColor: 'rgba(0,0,0,0.45)',
  },
  count: { fontFamily: fonts.PoppinsSemiBold, fontSize: 13, color: P.white },
  host: { fontFamily: fonts.PoppinsSemiBold, fontSize: 15, color: P.white, ...SHADOW },
  title: { fontSize: 14, color: P.white, ...SHADOW },
});
