/*
 * Draws one person of a call as a tile that fills its parent. Live video needs both a call that
 * shows cameras and a track from the participant; otherwise an avatar built from the participant's
 * metadata takes its place. The strip at the foot holds the name and the mark for somebody away,
 * so a tile without a name shows no mark either. InCall uses the tile in its grid and for a main
 * picture without a camera, and SmallPicture wraps it for the corner.
 */
import { AwayMark } from '@/calls/room/AwayMark';
import { metaOf, nameOf } from '@/calls/room/ParticipantMeta';
import { RoomVideo } from '@/platform/mediaRoom';
import type { RoomParticipant } from '@/platform/mediaRoom/MediaRoom';
import { InitialAvatar } from '@/ui/images/InitialAvatar';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

export interface TileProps {
  participant: RoomParticipant;
  /** Whether the call shows cameras. */
  video: boolean;
  mirror?: boolean;
  name?: string;
  /**
   * Set by SmallPicture. Besides going to the video, it shrinks the avatar from 104 to 56, which
   * fits a picture 110 wide.
   */
  onTop?: boolean;
}

/** One person of a call: the camera, else the picture, else the first letter of the name. */
export function CallTile({ participant, video, mirror, name, onTop }: TileProps) {
  const { camera, isAway } = participant;
  return (
    <View style={styles.tile}>
      {video && camera ? (
        <RoomVideo track={camera} mirror={mirror} onTop={onTop} style={StyleSheet.absoluteFill} />
      ) : (
        <InitialAvatar
          uri={metaOf(participant).avatarUrl}
          name={nameOf(participant)}
          size={onTop ? 56 : 104}
        />
      )}
      {name && (
        <View style={styles.foot}>
          {isAway && <AwayMark />}
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  tile: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: '#1B1B1D',
  },
  foot: {
    position: 'absolute',
    bottom: 10,
    maxWidth: '90%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 10,
    paddingVertical: 3,
    borderRadius: 12,
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  name: { flexShrink: 1, fontFamily: fonts.PoppinsMedium, fontSize: 13, color: P.white },
});
