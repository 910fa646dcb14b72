/*
 * Puts the running shares of a conversation on a map page and lists them below it. The shares are
 * filtered against a ticking clock, turned into pins and sent into the page by calls on its
 * handle. Nothing may be sent before the page has reported that it is ready, which `readyCount`
 * keeps track of. Pins and rows are both known by the message id, so a press on a row can find its
 * pin.
 */
import { uniqBy } from 'es-toolkit';
import { useEffect, useRef, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { serverNow } from '@/core/http/serverClock';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useNow } from '@/lib/useNow';
import { LIVE_MAP_HTML, type MapPerson } from '@/maps/view/LIVE_MAP_HTML';
import { type MapHandle, MapView } from '@/maps/view/MapView';
import { IconButton } from '@/ui/buttons/IconButton';
import { Modal, ScrollView, StyleSheet, View } from '@/ui/primitives';
import { BrandHeader } from '@/ui/screen/BrandHeader';
import { Typography } from '@/ui/text/Typography';
import { brand } from '@/ui/theme/brand';
import { P } from '@/ui/theme/P';

import { sharingLabel, TICK_MS } from './liveLabels';
import { isLive, type LiveShare } from './LiveShare';
import { liveStrings } from './liveStrings';
import { SharerRow } from './SharerRow';
import { useLiveShares } from './useLiveShares';

/**
 * Gives the page time to place the pins before it moves to one of them.
 */
const FOCUS_DELAY_MS = 400;

interface Props {
  roomId: string;
  meId: string;
  /** The share to begin with, by its message. */
  focusId?: string;
  onClose: () => void;
}

/**
 * Gives a list of one or none, so that `flatMap` drops whoever has not reported a position yet.
 * Such a member still has a row below the map.
 */
function toPerson(share: LiveShare, meId: string, ownName: string): MapPerson[] {
  const { messageId: id, userId, username, avatarUrl: avatar, lat, lng, accuracyM } = share;
  const me = userId === meId;
  if (lat === undefined || lng === undefined) return [];
  return [{ id, name: me ? ownName : username ? `@${username}` : '', avatar, lat, lng, accuracyM, me }];
}

/** Everybody who shares in a conversation, on one map. Mount it only while it is open. */
export function LiveMapModal({ roomId, meId, focusId, onClose }: Props) {
  const { llvTitle, close } = useStrings();
  const strings = usePack(liveStrings);
  const insets = useSafeAreaInsets();
  const mapRef = useRef<MapHandle>(null);
  // A count and not a flag: if the page reports ready once more, the number changes and both
  // effects below run again, which fills the new page.
  const [readyCount, setReadyCount] = useState(0);
  const now = useNow(TICK_MS, serverNow);
  // Shares that run out between two updates of the table drop out at the next tick.
  const shares = useLiveShares(roomId).filter((share) => isLive(share, now));
  // Whoever goes on for longer has two.
  const sharerCount = uniqBy(shares, ({ userId }) => userId).length;
  // As text, it is equal from one render to the next while nobody moved. The array itself would be
  // new at each tick and would be sent to the page every time.
  const people = JSON.stringify(shares.flatMap((share) => toPerson(share, meId, strings.llvYou)));

  useEffect(() => {
    if (readyCount > 0) mapRef.current?.call('setPeople', JSON.parse(people));
  }, [readyCount, people]);

  // Leaves `people` out of its dependencies, so a new position does not pull the map back to the
  // first share after the member has moved it. The cleanup drops a focus that still waits when the
  // map closes.
  useEffect(() => {
    if (readyCount === 0 || !focusId) return undefined;
    const timer = setTimeout(() => mapRef.current?.call('focus', focusId), FOCUS_DELAY_MS);
    return () => clearTimeout(timer);
  }, [readyCount, focusId]);

  // The rows show every running share, so a member with two has two rows but counts once in the
  // heading above them.
  return (
    <Modal animationType="slide" aria-label={llvTitle} onRequestClose={onClose}>
      <View style={brand.screen}>
        <BrandHeader
          showBack={false}
          middle={
            <View style={styles.title}>
              <IconButton icon="x" label={close} onPress={onClose} />
              <Typography variant="heading">{llvTitle}</Typography>
            </View>
          }
          right={
            <IconButton
              icon="maximize"
              label={strings.llvFitAll}
              onPress={() => mapRef.current?.call('fit')}
            />
          }
        />
        <MapView
          ref={mapRef}
          page={LIVE_MAP_HTML}
          label={llvTitle}
          onReady={() => setReadyCount((count) => count + 1)}
        />
        <View style={[styles.panel, { paddingBottom: insets.bottom + 12 }]}>
          <Typography variant="strong">{sharingLabel(sharerCount, strings)}</Typography>
          <ScrollView style={styles.list}>
            {shares.map((share) => (
              <SharerRow
                key={share.messageId}
                share={share}
                isMe={share.userId === meId}
                now={now}
                onPress={() => mapRef.current?.call('focus', share.messageId)}
              />
            ))}
          </ScrollView>
          {shares.some(({ userId }) => userId === meId) && (
            <Typography variant="caption" color="mute">
              {strings.llvYouAreSharing}
            </Typography>
          )}
        </View>
      </View>
    </Modal>
  );
}

/**
 * `flexGrow: 0` keeps the list as low as its rows. Above 200 it scrolls, which leaves the rest of
 * the screen to the map.
 */
const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  panel: { gap: 4, padding: 16, backgroundColor: P.surface },
  list: { maxHeight: 200, flexGrow: 0 },
});
