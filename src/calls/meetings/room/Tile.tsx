/*
 * Draws one person as a rounded tile, with the camera picture or else an avatar, a foot with name
 * and marks, and a raised hand in the corner. It holds no state: size, hand and the leave to show
 * video come from whichever view places it. The same tile therefore serves the gallery, the strip
 * and the large speaker view.
 */
import { meetingStrings } from '@/calls/meetings/meetingStrings';
import { AwayMark, OFF_COLOR } from '@/calls/room/AwayMark';
import { metaOf, nameOf } from '@/calls/room/ParticipantMeta';
import { usePack } from '@/i18n/usePack';
import { RoomVideo } from '@/platform/mediaRoom';
import type { RoomParticipant } from '@/platform/mediaRoom/MediaRoom';
import { Icon } from '@/ui/icons/Icon';
import { InitialAvatar } from '@/ui/images/InitialAvatar';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

interface Props {
  person: RoomParticipant;
  width: number;
  height: number;
  /**
   * Passed in because raised hands are kept in the talk, not on the participant.
   */
  isHandUp: boolean;
  /** Frames whoever speaks. */
  marksSpeaker?: boolean;
  /** Off while the tile is on a page that nobody looks at. */
  showsVideo?: boolean;
}

/**
 * Taken of the shorter side, so the avatar fits in either orientation. A strip tile of 96 by 128
 * gets 0.42 * 96, about 40.
 */
const AVATAR_SHARE = 0.42;

/**
 * Video is on unless the caller turns it off, as the gallery does for pages out of view. The
 * speaker frame is the other way round and has to be asked for.
 */
export function Tile({ person, width, height, isHandUp, marksSpeaker, showsVideo = true }: Props) {
  const strings = usePack(meetingStrings);
  const { isLocal, isAway, isSpeaking, hasMicrophoneOn, camera } = person;
  const { avatarUrl, admin } = metaOf(person);
  const name = nameOf(person);
  // Without a camera, or with showsVideo off, RoomVideo is not mounted at all and the avatar takes
  // its place. The member's own picture is mirrored, as people expect from a mirror; the others
  // are not.
  return (
    <View style={[styles.tile, { width, height }, marksSpeaker && isSpeaking && styles.speaking]}>
      {camera && showsVideo ? (
        <RoomVideo track={camera} mirror={isLocal} style={StyleSheet.absoluteFill} />
      ) : (
        <InitialAvatar uri={avatarUrl} name={name} size={AVATAR_SHARE * Math.min(width, height)} />
      )}
      <View style={styles.foot}>
        {isAway && <AwayMark />}
        {!hasMicrophoneOn && <Icon name="mic-off" size={12} color={OFF_COLOR} />}
        <Text numberOfLines={1} style={styles.name}>
          {admin ? `${name} · ${strings.meetHost}` : name}
        </Text>
      </View>
      {isHandUp && <Text style={styles.hand}>✋</Text>}
    </View>
  );
}

/**
 * The border is 2 wide even while transparent, so when somebody speaks only its color changes and
 * the content does not shift. Overflow is hidden to cut the video to the rounded corners.
 */
const styles = StyleSheet.create({
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: 14,
    borderWidth: 2,
    borderColor: 'transparent',
    backgroundColor: '#1F1F22',
  },
  speaking: { borderColor: P.yellow },
  foot: {
    position: 'absolute',
    start: 6,
    bottom: 6,
    maxWidth: '90%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 8,
    backgroundColor: 'rgba(0,0,0,0.55)',
  },
  name: {
    flexShrink: 1,
    fontFamily: fonts.PoppinsMedium,
    fontSize: 12,
    color: P.white,
  },
  hand: { position: 'absolute', top: 6, end: 8, fontSize: 20 },
});
