/*
 * Puts the whole screen of a running meeting together: header, stage, control bar and the sheets
 * that open over them. It bundles the live record, the room, the talk and the captions into one
 * Meet object, which most of the views take whole or in part. Opening a sheet, changing the layout
 * and leaving all pass through here, while the actual departure is left to the caller's onLeave.
 * Talk and captions are created once, started after mounting and stopped on unmounting.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { createCaptions } from '@/calls/meetings/captions/createCaptions';
import type { MeetingRecord } from '@/calls/meetings/MeetingRecord';
import { meetingStrings } from '@/calls/meetings/meetingStrings';
import { createMeetTalk } from '@/calls/meetings/talk/createMeetTalk';
import { codeText } from '@/core/http/codeText';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useBackButton } from '@/navigation/useBackButton';
import { showAlert } from '@/platform/alert';
import type { MediaRoom } from '@/platform/mediaRoom/MediaRoom';
import { useInUse } from '@/ui/inUse/useInUse';
import { useSheet } from '@/ui/overlays/useSheet';
import { StatusBar, StyleSheet, View } from '@/ui/primitives';
import { toast } from '@/ui/toast';

import { CaptionsBox } from './CaptionsBox';
import { CaptionsSheet } from './CaptionsSheet';
import { ChatSheet } from './ChatSheet';
import { ControlBar } from './ControlBar';
import { FloatingReactions } from './FloatingReactions';
import type { Meet } from './Meet';
import { MeetAddPeopleSheet } from './MeetAddPeopleSheet';
import { MeetHeader } from './MeetHeader';
import { MoreSheet } from './MoreSheet';
import { PeopleSheet } from './PeopleSheet';
import { ReactSheet } from './ReactSheet';
import { type Layout, Stage } from './Stage';
import { useInvite } from './useInvite';
import { useMeetingNews } from './useMeetingNews';

/**
 * Equals the fixed header height in MeetHeader's styles; the two must change together, or the
 * stage no longer fits between the bars.
 */
const TOP_BAND = 54;
const BOTTOM_BAND = 86;

/**
 * Both codes lead to the same text. When codeText finds nothing for an error, the caller falls
 * back to meetCaptionsFailed.
 */
const CAPTION_REFUSALS = {
  CAPTIONS_NOT_CONFIGURED: 'meetCaptionsUnavailable',
  CAPTIONS_UNAVAILABLE: 'meetCaptionsUnavailable',
} as const;

interface Props {
  meeting: MeetingRecord;
  admin: boolean;
  room: MediaRoom;
  onLeave: (endsForAll?: boolean) => void;
}

export function InMeeting({ meeting: entered, admin, room, onLeave }: Props) {
  const common = useStrings();
  const strings = usePack(meetingStrings);
  const insets = useSafeAreaInsets();
  // What is left for the stage, in points. A window of 800 with insets of 40 and 20 leaves 800 -
  // 40 - 54 - 20 - 86 = 600. Stage and its children size their tiles from this number.
  const height = useWindowDimensions().height - insets.top - TOP_BAND - insets.bottom - BOTTOM_BAND;
  const [layout, setLayout] = useState<Layout>('gallery');
  // From here on the record from useMeetingNews is used, not the one the member entered with, so
  // that a changed lock or recording reaches the views. When the meeting ends, onLeave is called
  // directly: going through leave would ask a host whether to end what is already over.
  const meeting = useMeetingNews(entered, () => {
    toast.show(strings.meetEndedByHost, toast.LONG);
    onLeave();
  });
  // A new object on each render, but talk and captions inside it stay the same instances.
  const meet: Meet = { ...useRoomTools(room, entered.code), meeting, admin, room };
  const invite = useInvite(meeting);
  // The keys are the names that ControlBar passes to onOpen, so a new button there needs an entry
  // here.
  const sheets = {
    people: useSheet(),
    chat: useSheet(),
    captions: useSheet(),
    react: useSheet(),
    more: useSheet(),
  };
  // Kept apart from the named sheets because the header and the people sheet open it, not the
  // control bar.
  const addSheet = useSheet();
  // A lock stops ordinary members from adding people, but not a host.
  const mayAdd = admin || !meeting.locked;

  // A member leaves at once. A host has to choose, since onLeave() takes only the host out and
  // onLeave(true) ends the meeting for everybody. The back button takes the same path as the
  // button in the bar.
  function leave() {
    if (!admin) return onLeave();
    showAlert({
      title: strings.meetLeaveTitle,
      buttons: [
        { text: common.cancel, style: 'cancel' },
        { text: strings.meetLeave, onPress: () => onLeave() },
        { text: strings.meetEndForAll, style: 'destructive', onPress: () => onLeave(true) },
      ],
    });
  }
  useBackButton(leave);
  useInUse('meeting');

  return (
    <View style={[styles.screen, { paddingTop: insets.top, paddingBottom: insets.bottom }]}>
      <StatusBar barStyle="light-content" />
      <MeetHeader
        meet={meet}
        layout={layout}
        onLayout={setLayout}
        mayAdd={mayAdd}
        onAdd={() => (mayAdd ? addSheet.open() : toast.show(strings.meetAddPeopleLocked))}
      />
      <View style={{ height }}>
        <Stage meet={meet} layout={layout} height={height} />
        <CaptionsBox captions={meet.captions} />
        <FloatingReactions talk={meet.talk} />
      </View>
      <ControlBar meet={meet} onOpen={(name) => sheets[name].open()} onLeave={leave} />

      <PeopleSheet
        meet={meet}
        sheet={sheets.people.props}
        onAdd={mayAdd ? () => sheets.people.closeThen(addSheet.open) : undefined}
      />
      <ReactSheet talk={meet.talk} sheet={sheets.react.props} />
      <CaptionsSheet captions={meet.captions} sheet={sheets.captions.props} />
      {admin && <MoreSheet meeting={meeting} sheet={sheets.more} onEnd={() => onLeave(true)} />}
      <MeetAddPeopleSheet
        {...addSheet.props}
        meetingId={meeting.id}
        onShareLink={() => addSheet.closeThen(invite)}
      />
      <ChatSheet talk={meet.talk} sheet={sheets.chat.props} />
    </View>
  );
}

/** What goes on beside sound and picture, for as long as the member is inside. */
function useRoomTools(room: MediaRoom, code: string): Pick<Meet, 'talk' | 'captions'> {
  const strings = usePack(meetingStrings);
  // The state initializer runs on the first render only, so a re-render never replaces a running
  // talk or captions object. It also means that a different room or code would not be picked up
  // without a remount.
  const [talk] = useState(() => createMeetTalk(room));
  const [captions] = useState(() =>
    createCaptions({
      room,
      code,
      onFailure: (error) =>
        toast.show(codeText(error, strings, CAPTION_REFUSALS) ?? strings.meetCaptionsFailed),
    }),
  );

  // An effect event sees the strings of the latest render without being a dependency, so a change
  // of language does not stop and restart talk and captions.
  const offerFloor = useEffectEvent(() =>
    showAlert({
      title: strings.meetSpeakInviteTitle,
      message: strings.meetSpeakInviteBody,
      buttons: [
        { text: strings.meetSpeakInviteLater, style: 'cancel' },
        {
          text: strings.meetSpeakInviteOn,
          // The microphone opens only after the member agrees. The catch keeps a refusal from
          // becoming an unhandled rejection.
          onPress: () => void room.setMicrophone(true).catch(() => undefined),
        },
      ],
    }),
  );
  // Each of the three calls returns its own stop function, and the cleanup runs them all. A
  // further subscription belongs in this list, or it would outlive the screen.
  useEffect(() => {
    const stops = [talk.start(), captions.start(), talk.onFloorInvite(() => offerFloor())];
    return () => stops.forEach((stop) => stop());
  }, [talk, captions]);

  return { talk, captions };
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: '#0E0E10' } });
