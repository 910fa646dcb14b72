/*
 * Draws a call whose room is open: the pictures, the name with a status or the running time, and
 * the row of controls. What it shows of people comes from the room's participant store, so a
 * button asks the room for a change and looks different only once the store has it. The owner
 * learns through callbacks that somebody has come or that the others have left, and it decides
 * what follows; CallScreen hangs up a call between two when the other one leaves.
 */
import { sortBy } from 'es-toolkit';
import { useEffect, useEffectEvent, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { nameOf } from '@/calls/room/ParticipantMeta';
import { RoundBtn } from '@/calls/room/RoundBtn';
import { useCameraFlip } from '@/calls/room/useCameraFlip';
import { ZoomableVideo } from '@/calls/room/ZoomableVideo';
import { formatDuration } from '@/core/format/formatDuration';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useNow } from '@/lib/useNow';
import { useStore } from '@/lib/useStore';
import { useSubmit } from '@/lib/useSubmit';
import type { MediaRoom, RoomParticipant } from '@/platform/mediaRoom/MediaRoom';
import { Avatar } from '@/ui/images/Avatar';
import { StatusBar, StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';
import { toast } from '@/ui/toast';

import { HANG_UP } from './CallFace';
import { callStrings } from './callStrings';
import { CallTile } from './CallTile';
import { SmallPicture } from './SmallPicture';

interface Props {
  room: MediaRoom;
  video: boolean;
  party: { name: string; avatarUrl?: string; isGroup: boolean };
  /** Absent while it rings. */
  activeSince?: number;
  onHangup: () => void;
  /** Somebody else has come into the room. */
  onRemoteCame?: () => void;
  /** Nobody else is left in it. */
  onRemoteLeft?: () => void;
  /** Absent while nobody can be added. */
  onAdd?: () => void;
}

/**
 * Limits the zoom of the main picture in a video call between two. Grid tiles and the small
 * picture do not zoom.
 */
const MAX_SCALE = 4;
/**
 * Kept free below the grid, in addition to the bottom inset, because the controls float over the
 * pictures and would cover the names in the last row.
 */
const CONTROLS_HEIGHT = 110;

export function InCall({
  room,
  video,
  party,
  activeSince,
  onHangup,
  onRemoteCame,
  onRemoteLeft,
  onAdd,
}: Props) {
  const common = useStrings();
  const strings = usePack(callStrings);
  const insets = useSafeAreaInsets();
  const people = useStore(room.participants);
  const { facing, flip } = useCameraFlip(room);
  // Undefined while the store has no local participant. The buttons then look switched off, and a
  // press asks for the microphone or camera to be turned on.
  const own = people.find(({ isLocal }) => isLocal);
  const report = () => toast.show(strings.callConnectionError);
  const microphone = useSubmit(() => room.setMicrophone(!own?.hasMicrophoneOn), report);
  const camera = useSubmit(() => room.setCamera(!own?.camera), report);
  const others = people.filter(({ isLocal }) => !isLocal);
  // A group's last member waits for the others to come back.
  const isHeard = others.some(({ isAway }) => !isAway) || (party.isGroup && others.length === 0);
  // Comparing with false matters: without an own participant the result is undefined, which must
  // not count as connected. In a call between two, the other one being away is enough to replace
  // the time with the connecting text; the time itself goes on from activeSince and does not
  // restart.
  const isTalking = activeSince !== undefined && own?.isAway === false && isHeard;
  useCompany(people, onRemoteCame, onRemoteLeft);

  return (
    <View style={styles.screen}>
      <StatusBar barStyle="light-content" />
      {people.length > 1 || own?.camera ? (
        <Pictures people={people} video={video} isOwnMirrored={facing === 'front'} />
      ) : (
        <View style={styles.alone}>
          <Avatar uri={party.avatarUrl} size={136} standIn={party.isGroup ? 'group' : 'user'} />
        </View>
      )}
      <View style={[styles.head, { top: insets.top + 12 }]}>
        <Text role="heading" numberOfLines={1} style={styles.name}>
          {party.name}
        </Text>
        {isTalking ? (
          <Duration since={activeSince} />
        ) : (
          <Text style={styles.status}>{activeSince ? strings.callConnecting : strings.callRinging}</Text>
        )}
      </View>
      <View style={[styles.controls, { bottom: insets.bottom + 20 }]}>
        <RoundBtn
          icon={own?.hasMicrophoneOn ? 'mic' : 'mic-off'}
          active={!own?.hasMicrophoneOn}
          isOn={own?.hasMicrophoneOn ?? false}
          label={strings.callMic}
          onPress={microphone.submit}
        />
        {video && (
          <>
            <RoundBtn
              icon={own?.camera ? 'video' : 'video-off'}
              active={!own?.camera}
              isOn={Boolean(own?.camera)}
              label={strings.callCamera}
              onPress={camera.submit}
            />
            <RoundBtn icon="refresh-cw" label={strings.callFlip} onPress={flip} />
          </>
        )}
        {onAdd && <RoundBtn icon="user-plus" label={common.add} onPress={onAdd} />}
        <RoundBtn danger icon={HANG_UP} label={strings.callEnd} onPress={onHangup} />
      </View>
    </View>
  );
}

/** Tells once somebody has come, and once the others have gone after that. */
function useCompany(people: readonly RoomParticipant[], onCame?: () => void, onLeft?: () => void) {
  // Stays true once set, so that the empty room before the first arrival is not reported as one
  // that the others have left.
  const [hasCome, setCome] = useState(false);
  const isAccompanied = people.some(({ isLocal }) => !isLocal);
  // Set while rendering, so React renders again before it runs effects. The effect then sees both
  // values changed together and reports an arrival once.
  if (isAccompanied && !hasCome) setCome(true);
  // Calls the callbacks of the latest render without making them dependencies. CallScreen passes a
  // new function on each render while it rings, and that alone must not report again.
  const report = useEffectEvent(() => (isAccompanied ? onCame : onLeft)?.());
  useEffect(() => {
    // One person joins: onCame. A second joins: nothing, as neither dependency changes. Both go:
    // onLeft. One returns: onCame again.
    if (hasCome) report();
  }, [hasCome, isAccompanied]);
}

function Duration({ since }: { since: number }) {
  // The clock is kept in this small component so that its tick redraws the text and not the
  // pictures.
  const now = useNow(1000, Date.now);
  return <Text style={styles.status}>{formatDuration(now - since)}</Text>;
}

function Pictures({
  people,
  video,
  isOwnMirrored,
}: {
  people: readonly RoomParticipant[];
  video: boolean;
  isOwnMirrored: boolean;
}) {
  const strings = usePack(callStrings);
  const insets = useSafeAreaInsets();
  const [isSwapped, setSwapped] = useState(false);
  // Only the member's own picture is mirrored, and only from the front camera. What others send is
  // shown as it comes.
  const mirrorOf = ({ isLocal }: RoomParticipant) => isLocal && isOwnMirrored;

  // Voice calls and calls of three or more get the grid. What remains is a video call with at most
  // two people, shown as one full picture and a small one.
  if (!video || people.length > 2) {
    // The member sees the others; on a voice call with one other, only them.
    const shown = people.length > 2 ? people : people.filter(({ isLocal }) => !isLocal);
    // Up to two tiles are stacked in one column. Five tiles make 2 columns and 3 rows, so each
    // takes 50% of the width and a third of the height.
    const columns = shown.length <= 2 ? 1 : 2;
    const rows = Math.ceil(shown.length / columns);
    return (
      <View style={[styles.grid, { paddingBottom: insets.bottom + CONTROLS_HEIGHT }]}>
        {shown.map((person) => (
          <View
            key={person.identity}
            style={{ width: `${100 / columns}%`, height: `${100 / Math.max(1, rows)}%` }}
          >
            <CallTile
              participant={person}
              video={video}
              mirror={mirrorOf(person)}
              name={person.isLocal ? strings.callYou : nameOf(person)}
            />
          </View>
        ))}
      </View>
    );
  }

  // False sorts as 0 and true as 1, so the other person comes first and fills the screen while the
  // member's own picture is small. A member who is alone with the camera on is first and fills the
  // screen.
  const [first, second] = sortBy(people, [({ isLocal }) => Number(isLocal)]);
  // The swap is remembered after the other person leaves. Without the check for a second one, the
  // main picture would then be undefined and the screen black.
  const [main, small] = isSwapped && second ? [second, first] : [first, second];
  return (
    <>
      <View style={StyleSheet.absoluteFill}>
        {main?.camera ? (
          <ZoomableVideo
            key={main.identity}
            track={main.camera}
            fit="cover"
            mirror={mirrorOf(main)}
            maxScale={MAX_SCALE}
            doubleTapScale={1}
          />
        ) : (
          main && <CallTile participant={main} video />
        )}
      </View>
      {small && (
        <SmallPicture
          participant={small}
          video
          mirror={mirrorOf(small)}
          label={strings.callSwap}
          onPress={() => setSwapped(!isSwapped)}
        />
      )}
    </>
  );
}

/**
 * Name and status lie straight on the video, where white text without a shadow would be lost on a
 * bright picture.
 */
const SHADOW = { textShadowColor: 'rgba(0,0,0,0.6)', textShadowRadius: 6 };

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: P.black },
  alone: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  grid: { flex: 1, flexDirection: 'row', flexWrap: 'wrap' },
  head: { position: 'absolute', start: 24, end: 24, alignItems: 'center', pointerEvents: 'none' },
  name: { fontFamily: fonts.PoppinsSemiBold, fontSize: 18, color: P.white, ...SHADOW },
  status: { fontSize: 14, color: P.white, fontVariant: ['tabular-nums'], ...SHADOW },
  controls: { position: 'absolute', start: 8, end: 8, flexDirection: 'row', justifyContent: 'space-evenly' },
});
