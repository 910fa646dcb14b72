/*
 * Shows a live location in the chat, as a small map while it runs and as a low, greyed card once
 * it is over. The message says when the share was to end, and the table of live shares adds the
 * position and newer times. Both are weighed against a ticking clock to give `isActive`, on which
 * nearly everything drawn here depends. From the card the member opens the full map or stops the
 * share.
 */
import { useState } from 'react';

import type { ChatMessage } from '@/chat/core/ChatMessage';
import { serverNow } from '@/core/http/serverClock';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useNow } from '@/lib/useNow';
import { StaticMap } from '@/maps/view/StaticMap';
import { useCardWidth } from '@/maps/view/useCardWidth';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { ActivityIndicator, StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { confirmStop } from './confirmStop';
import { remainingLabel, TICK_MS, updatedLabel } from './liveLabels';
import { LiveMapModal } from './LiveMapModal';
import { liveStrings } from './liveStrings';
import { useHasEnded, useIsMyLiveShare, useLiveShare } from './useLiveShares';

/**
 * For the frame and the map picture alike, so that the picture fills the frame.
 */
const HEIGHT = 130;

interface Props {
  message: ChatMessage;
  meId: string;
  /**
   * Colour of the title and of the button that opens the map.
   */
  fg: string;
  /**
   * Colour of the details, and of the arrow once the share is over.
   */
  sub: string;
}

export function LiveLocationCard({ message, meId, fg, sub }: Props) {
  const { llvTitle } = useStrings();
  const strings = usePack(liveStrings);
  const width = useCardWidth();
  const [isMapOpen, setMapOpen] = useState(false);
  // The tick redraws the card, so that the time left counts down and the card ends without any
  // news from the server. `serverNow` is also the default clock of `isLive`.
  const now = useNow(TICK_MS, serverNow);
  // May be missing, so whatever is read from it below needs a fallback.
  const share = useLiveShare(message.id);
  const hasEnded = useHasEnded(message.id);
  const isInMyTable = useIsMyLiveShare(message.id);

  const { expiresAt = '', endedAt } = message.meta?.liveLocation ?? {};
  // The table's expiry wins over the one in the message. With neither, `Date.parse` gives NaN,
  // which becomes 0, and the card counts as over. Without `|| 0` the NaN would reach the sums
  // below.
  const expiry = share?.expiresAt ?? (Date.parse(expiresAt) || 0);
  // Any one sign is enough to end the card: an end noted in the message, an end known to the live
  // shares, or an expiry that has passed. An expiry equal to `now` has passed too.
  const isActive = !endedAt && !hasEnded && expiry > now;
  const isMine = message.senderId === meId;

  // The position is tested against undefined, as 0 is a valid latitude and longitude. A running
  // share without a position shows a spinner instead of the map. Either `isMine` or `isInMyTable`
  // is enough for the stop button. The big map hangs on `isMapOpen` alone, so it stays open if
  // this share ends meanwhile, and it is mounted only while open, as `LiveMapModal` asks.
  return (
    <View style={{ width }}>
      <Touchable
        accessibilityLabel={strings.llvViewMap}
        disabled={!isActive}
        onPress={() => setMapOpen(true)}
        style={[styles.map, !isActive && styles.ended]}
      >
        {isActive && share?.lat !== undefined && share.lng !== undefined ? (
          <StaticMap
            lat={share.lat}
            lng={share.lng}
            width={width}
            height={HEIGHT}
            pin={isMine ? P.red : P.success}
          />
        ) : isActive ? (
          <ActivityIndicator aria-label={strings.llvWaiting} color={P.red} />
        ) : (
          <Icon name="map-pin" size={22} color={P.mute} />
        )}
        {isActive && (
          <View style={styles.badge}>
            <View style={styles.dot} />
            <Text style={styles.live}>LIVE</Text>
          </View>
        )}
      </Touchable>
      <View style={styles.line}>
        <Icon name="navigation" size={16} color={isActive ? P.success : sub} />
        <View style={styles.texts}>
          <Text style={[styles.title, { color: fg }]}>{isActive ? llvTitle : strings.llvEnded}</Text>
          {isActive && (
            <>
              <Text style={[styles.detail, { color: sub }]}>
                {fill(strings.llvLeft, { t: remainingLabel(expiry - now, strings) })}
              </Text>
              <Text style={[styles.detail, { color: sub }]}>{updatedLabel(share?.at, now, strings)}</Text>
            </>
          )}
        </View>
      </View>
      {isActive && (
        <View style={styles.actions}>
          <TextButton title={strings.llvViewMap} color={fg} onPress={() => setMapOpen(true)} />
          {(isMine || isInMyTable) && (
            <BrandButton small title={strings.llvStop} onPress={() => void confirmStop(message.id)} />
          )}
        </View>
      )}
      {isMapOpen && (
        <LiveMapModal
          roomId={message.conversationId}
          meId={meId}
          focusId={message.id}
          onClose={() => setMapOpen(false)}
        />
      )}
    </View>
  );
}

/**
 * `ended` follows `map` in the style array, so its height of 64 replaces the 130.
 */
const styles = StyleSheet.create({
  map: {
    height: HEIGHT,
    borderRadius: 12,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: P.surfaceAlt,
  },
  ended: { height: 64 },
  badge: {
    position: 'absolute',
    top: 8,
    left: 8,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: 10,
    backgroundColor: P.black,
  },
  dot: { width: 7, height: 7, borderRadius: 4, backgroundColor: P.red },
  live: { fontFamily: fonts.PoppinsBold, fontSize: 11, color: P.white },
  line: { flexDirection: 'row', gap: 8, marginTop: 8 },
  texts: { flex: 1 },
  title: { fontFamily: fonts.PoppinsSemiBold, fontSize: 14 },
  detail: { fontSize: 12 },
  actions: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
});
