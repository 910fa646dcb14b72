/*
 * Draws the bar of a meeting and turns each press into a call on the room or the talk, or into a
 * request to its owner. Microphone, camera and screen are switched right here, with a toast when
 * that fails. Sheets and leaving are only asked for through onOpen and onLeave. What the buttons
 * show comes from the people in the room and from the stores of chat and captions, not from state
 * kept here.
 */
import { meetingStrings } from '@/calls/meetings/meetingStrings';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useStore } from '@/lib/useStore';
import { useSubmit } from '@/lib/useSubmit';
import { ScrollView, StyleSheet, View } from '@/ui/primitives';
import { toast } from '@/ui/toast';

import { Ctl } from './Ctl';
import type { Meet } from './Meet';
import { usePeople } from './usePeople';

/**
 * The sheets that the bar can ask for by name; drawing them is up to whoever passes onOpen.
 */
export type MeetSheet = 'people' | 'chat' | 'captions' | 'react' | 'more';

interface Props {
  meet: Meet;
  onOpen: (sheet: MeetSheet) => void;
  onLeave: () => void;
}

/** What the member can do, in a line that scrolls on a small phone. The way out and the host's tools always show. */
export function ControlBar({ meet, onOpen, onLeave }: Props) {
  const { room, talk, captions, admin } = meet;
  const common = useStrings();
  const strings = usePack(meetingStrings);
  // The member's own entry may be missing. Microphone, camera and screen then count as off, and
  // the hand as not raised.
  const { people, hands, own } = usePeople(meet);
  const unread = useStore(talk.unread);
  // Lit for any chosen language, even while the captions are read aloud and CaptionsBox draws
  // nothing.
  const hasCaptions = useStore(captions.state, ({ lang }) => lang !== null);
  const report = () => toast.show(strings.meetActionFailed);
  // Asks for the opposite of what is shown: a microphone that is on gives !true, so false is sent.
  // Without an own entry !undefined gives true, so the first press switches it on.
  const microphone = useSubmit(() => room.setMicrophone(!own?.hasMicrophoneOn), report);
  const camera = useSubmit(() => room.setCamera(!own?.camera), report);
  // Sharing has a failure text of its own, unlike microphone and camera, which share one. Only a
  // host gets the button that calls this.
  const screen = useSubmit(
    () => room.setScreenShare(!own?.screen),
    () => toast.show(strings.meetShareFailed),
  );
  // Makes a missing own entry a plain false, since both the highlight and the choice between the
  // two labels hang on it.
  const isSharing = Boolean(own?.screen);

  return (
    <View style={styles.bar}>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.buttons}>
        <Ctl
          icon={own?.hasMicrophoneOn ? 'mic' : 'mic-off'}
          off={!own?.hasMicrophoneOn}
          label={strings.meetMic}
          onPress={microphone.submit}
        />
        <Ctl
          icon={own?.camera ? 'video' : 'video-off'}
          off={!own?.camera}
          label={strings.meetCamera}
          onPress={camera.submit}
        />
        {admin && (
          <Ctl
            icon="monitor"
            active={isSharing}
            label={isSharing ? strings.meetStopShare : strings.meetShare}
            onPress={screen.submit}
          />
        )}
        <Ctl
          icon="users"
          label={String(people.length)}
          mark={hands.size > 0 ? `✋ ${hands.size}` : undefined}
          onPress={() => onOpen('people')}
        />
        <Ctl icon="message-circle" label={strings.meetChat} badge={unread} onPress={() => onOpen('chat')} />
        <Ctl
          icon={{ type: 'MaterialIcons', name: 'closed-caption' }}
          active={hasCaptions}
          label={strings.meetCaptions}
          onPress={() => onOpen('captions')}
        />
        <Ctl icon="smile" label={strings.meetReact} onPress={() => onOpen('react')} />
        <Ctl
          emoji="✋"
          active={own && hands.has(own.identity)}
          label={strings.meetHand}
          onPress={talk.toggleHand}
        />
      </ScrollView>
      {admin && <Ctl icon="more-horizontal" label={common.more} onPress={() => onOpen('more')} />}
      <Ctl danger icon="log-out" label={strings.meetLeave} onPress={onLeave} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { height: 86, flexDirection: 'row', alignItems: 'center', paddingTop: 6, paddingEnd: 4 },
  buttons: { alignItems: 'center', paddingVertical: 4, paddingHorizontal: 4 },
});
