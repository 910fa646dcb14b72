/*
 * Takes a member from the route's parameters into a meeting, in steps that wait for each other:
 * `useMeeting` yields an entrance, then the call audio gets ready, and only then is the entrance
 * handed to `useMediaRoom`. A waiting screen shows until there is a room with somebody in it. The
 * close button, the meeting itself and a room that closes all end in the same `leave`.
 */
import { useMediaRoom } from '@/calls/room/useMediaRoom';
import { useOngoingNotice } from '@/calls/room/useOngoingNotice';
import { useCallAudio } from '@/calls/room/useRtcAudioSession';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useStore } from '@/lib/useStore';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import type { MediaRoom } from '@/platform/mediaRoom/MediaRoom';
import { useKeepAwake } from '@/platform/useKeepAwake';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { DarkScreen } from '@/ui/screen/DarkScreen';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';
import { toast } from '@/ui/toast';

import { meetingStrings } from './meetingStrings';
import { InMeeting } from './room/InMeeting';
import { type Entrance, useMeeting } from './useMeeting';

export function MeetingScreen() {
  const strings = usePack(meetingStrings);
  const { entrance, leave } = useMeeting(useRouteParams(screens.meeting));
  const isAudioReady = useCallAudio(entrance !== undefined);
  useKeepAwake('corvanta-meet');

  // Passing the entrance before the audio is ready would skip the order above, so it is held back
  // as `undefined`.
  const room = useMediaRoom(isAudioReady ? entrance : undefined, {
    onError: () => toast.show(strings.callConnectionError),
    onClosed(reason) {
      // Only the reason 'ended' is announced. After any other the member leaves without a word.
      if (reason === 'ended') toast.show(strings.meetEndedByHost, toast.LONG);
      leave();
    },
  });

  return entrance && room ? (
    <Entered entrance={entrance} room={room} onLeave={leave} />
  ) : (
    <Waiting onClose={leave} />
  );
}

interface EnteredProps {
  entrance: Entrance;
  room: MediaRoom;
  onLeave: (endsForAll?: boolean) => void;
}

function Entered({ entrance, room, onLeave }: EnteredProps) {
  // The list holds the member too, so somebody alone in the room counts as connected.
  const isConnected = useStore(room.participants, (people) => people.length > 0);
  const hasCamera = useStore(room.participants, (people) =>
    people.some(({ isLocal, camera }) => isLocal && camera),
  );
  const { meetOngoing } = usePack(meetingStrings);
  const { meetTitle } = useStrings();
  const { meeting, camera } = entrance;
  // An empty title falls back to `meetTitle`, as `||` is used. The camera counts if it is on now
  // or was asked for on entering, so the notice covers it before the room reports it.
  useOngoingNotice({
    title: meetOngoing,
    body: meeting.title || meetTitle,
    camera: hasCamera || camera,
  });
  return isConnected ? (
    <InMeeting meeting={entrance.meeting} admin={entrance.admin} room={room} onLeave={onLeave} />
  ) : (
    <Waiting onClose={onLeave} />
  );
}

/**
 * The close handler is wrapped so that no argument from `DarkScreen` can reach `onLeave`, which
 * would take it for `endsForAll`.
 */
function Waiting({ onClose }: { onClose: () => void }) {
  const strings = usePack(meetingStrings);
  return (
    <DarkScreen onClose={() => onClose()}>
      <View role="status" style={styles.waiting}>
        <Icon name="video" size={44} color={P.white} />
        <Text style={styles.text}>{strings.meetConnecting}</Text>
      </View>
    </DarkScreen>
  );
}

const styles = StyleSheet.create({
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, paddingBottom: 60 },
  text: {
    fontFamily: fonts.PoppinsSemiBold,
    fontSize: 15,
    letterSpacing: 0.5,
    textTransform: 'uppercase',
    textAlign: 'center',
    color: P.white,
  },
});
