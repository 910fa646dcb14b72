/*
 * Draws a running live full screen for its host and its viewers. The stage creates one talk over
 * the room and passes it to the chat, the composer and the hearts, which therefore share its
 * stores. Room state decides whether the picture or a notice fills the background. Gifts run
 * through the talk's queue: the stage shows the first, and the burst drops it when done, which
 * brings up the next. The two sheets stay mounted and are opened from the top bar, the pill and
 * the composer.
 */
import { useEffect, useRef, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { GiftSheet } from '@/calls/live/gifts/GiftSheet';
import { liveStrings } from '@/calls/live/liveStrings';
import { ViewersSheet } from '@/calls/live/viewers/ViewersSheet';
import { metaOf } from '@/calls/room/ParticipantMeta';
import { useCameraFlip } from '@/calls/room/useCameraFlip';
import { isCryptoRewardsEnabled } from '@/config/buildSwitches';
import { usePack } from '@/i18n/usePack';
import { useOnChange } from '@/lib/useOnChange';
import { useStore } from '@/lib/useStore';
import { KeyboardStickyView } from '@/platform/keyboard';
import { RoomVideo } from '@/platform/mediaRoom';
import type { MediaRoom, RoomParticipant } from '@/platform/mediaRoom/MediaRoom';
import { useKeepAwake } from '@/platform/useKeepAwake';
import { ReactionBurst, type ReactionBurstHandle } from '@/social/stories/reply/ReactionBurst';
import { MediaChip } from '@/ui/buttons/MediaChip';
import { useSheet } from '@/ui/overlays/useSheet';
import { StatusBar, StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { createLiveTalk } from './createLiveTalk';
import { EarnedBadge } from './EarnedBadge';
import { FloatingHearts } from './FloatingHearts';
import { GiftBurst } from './GiftBurst';
import { LiveChat } from './LiveChat';
import { LiveComposer } from './LiveComposer';
import { LiveTopBar } from './LiveTopBar';

interface Props {
  room: MediaRoom;
  liveId: string;
  isHost: boolean;
  /** The member's own. */
  username: string;
  /**
   * When this is empty, the top bar gets the username from the host's room metadata instead, once
   * a participant with a camera is found.
   */
  hostName: string;
  title?: string;
  /** The line is lost for good, and only closing is left. */
  isCut?: boolean;
  onClose: () => void;
}

/** A live as its host and its viewers see it: the picture, with everybody's words and gifts over it. */
export function LiveStage({ room, liveId, isHost, username, hostName, title, isCut, onClose }: Props) {
  const strings = usePack(liveStrings);
  const insets = useSafeAreaInsets();
  // The initializer runs once per mount, so chat, draft and queued gifts survive renders. A
  // different room or username passed later does not rebuild the talk; that takes a remount.
  const [talk] = useState(() => createLiveTalk(room, username));
  const { facing, flip } = useCameraFlip(room);
  // Only a host sends a picture.
  const hostAmong = (people: readonly RoomParticipant[]) =>
    people.find(({ isLocal, camera }) => isLocal === isHost && camera);
  // For the host this is the local camera, for a viewer the first remote participant who has one.
  // It is undefined while nobody fits, and the waiting notice shows.
  const video = useStore(room.participants, (people) => hostAmong(people)?.camera);
  // Can be true only for the host, when their own participant is marked as away. The stage then
  // shows the connection notice even if a camera track is still there.
  const isOffAir = useStore(
    room.participants,
    (people) => isHost && people.some(({ isLocal, isAway }) => isLocal && isAway),
  );
  const hostMeta = useStore(room.participants, (people) => hostAmong(people)?.metadata);
  // Only the head of the queue is read. Its id is also the key of the burst, so two equal gifts in
  // a row each get a fresh one.
  const gift = useStore(talk.gifts, ([first]) => first);
  const burst = useRef<ReactionBurstHandle>(null);
  const viewersSheet = useSheet();
  const giftSheet = useSheet();
  const [giftTab, setGiftTab] = useState<'gifts' | 'top'>('gifts');
  useKeepAwake('corvanta-live');
  // The effect returns what start returns, so the talk stops listening on unmount. Without that,
  // an old listener would go on filling stores nobody shows.
  useEffect(() => talk.start(), [talk]);
  // Watches the id rather than the emoji, so a second rose fires again. The id also changes to
  // undefined when the queue runs empty, which the check on the gift covers.
  useOnChange(gift?.id, () => gift && burst.current?.fire(gift.emoji));

  // The tab is set together with opening, so the sheet gets the right initial tab for whichever
  // button was pressed.
  function openGifts(tab: typeof giftTab) {
    setGiftTab(tab);
    giftSheet.open();
  }

  // Order matters here: later siblings are drawn over earlier ones, so the picture comes first and
  // the bursts and sheets last.
  return (
    <View style={styles.stage}>
      <StatusBar barStyle="light-content" />
      {video && !isCut && !isOffAir ? (
        <RoomVideo track={video} mirror={isHost && facing === 'front'} style={StyleSheet.absoluteFill} />
      ) : (
        <View role="status" style={[StyleSheet.absoluteFill, styles.placeholder]}>
          <Text style={styles.notice}>
            {isCut || isOffAir ? strings.liveConnectionError : strings.liveWaiting}
          </Text>
        </View>
      )}
      <View style={[styles.top, { paddingTop: insets.top + 8 }]}>
        <LiveTopBar
          liveId={liveId}
          hostName={hostName || (hostMeta && metaOf({ metadata: hostMeta }).username)}
          title={title}
          onViewers={viewersSheet.open}
          onFlip={isHost ? flip : undefined}
          onClose={onClose}
        />
        <View style={styles.pills}>
          {isHost && isCryptoRewardsEnabled() && <EarnedBadge liveId={liveId} lastGift={gift?.id} />}
          {!isHost && <MediaChip label={`🏆 ${strings.giftTabTop}`} onPress={() => openGifts('top')} />}
        </View>
      </View>
      <FloatingHearts talk={talk} />
      <KeyboardStickyView offset={{ opened: insets.bottom }} style={{ paddingBottom: insets.bottom + 10 }}>
        <View style={styles.foot}>
          <LiveChat talk={talk} />
          <LiveComposer
            talk={talk}
            onReact={(emoji) => burst.current?.fire(emoji)}
            onGift={() => openGifts('gifts')}
          />
        </View>
      </KeyboardStickyView>
      {gift && <GiftBurst key={gift.id} event={gift} onDone={talk.dropGift} />}
      <ReactionBurst ref={burst} />

      <ViewersSheet
        visible={viewersSheet.visible}
        liveId={liveId}
        isHost={isHost}
        onClose={viewersSheet.close}
      />
      <GiftSheet
        visible={giftSheet.visible}
        liveId={liveId}
        initialTab={giftTab}
        topOnly={isHost}
        onSent={talk.announceGift}
        onClose={giftSheet.close}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  stage: { flex: 1, justifyContent: 'space-between', backgroundColor: P.black },
  placeholder: { alignItems: 'center', justifyContent: 'center', padding: 32 },
  notice: {
    fontFamily: fonts.PoppinsSemiBold,
    fontSize: 15,
    letterSpacing: 0.5,
    textTransform: 'uppercase',
    textAlign: 'center',
    color: P.white,
  },
  top: { gap: 8 },
  pills: { flexDirection: 'row', paddingHorizontal: 12 },
  foot: { gap: 10 },
});
