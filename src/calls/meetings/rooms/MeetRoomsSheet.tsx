/*
 * Lists the member's meeting rooms in a sheet, makes new ones and ends those that are open. The
 * loaded list is the one source of the cards: making and ending do not change it themselves but
 * load it again. Each load also tells newMeetRooms which rooms have been seen, which decides
 * whether the next request counts as a new room or as a repeat.
 */
import { useState } from 'react';

import { endMeeting, listMeetRooms, newMeetRooms } from '@/calls/meetings/meetingApi';
import type { MeetingRecord } from '@/calls/meetings/MeetingRecord';
import { AlreadyMadeError } from '@/core/sending/AlreadyMadeError';
import { useMake } from '@/core/sending/useMake';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useLoad } from '@/lib/useLoad';
import { useOnChange } from '@/lib/useOnChange';
import { useSubmit } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';
import { clipboard } from '@/platform/clipboard';
import { confirmAlert } from '@/platform/confirmAlert';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { BrandInput } from '@/ui/inputs/BrandInput';
import { Sheet } from '@/ui/overlays/Sheet';
import { ActivityIndicator, StyleSheet, View } from '@/ui/primitives';
import { Form } from '@/ui/screen/Form';
import { ErrorState } from '@/ui/states/ErrorState';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';
import { toast } from '@/ui/toast';

import { EndedRoom, OpenRoom } from './MeetRoom';
import { meetRoomsStrings } from './meetRoomsStrings';

const MAX_NAME_LENGTH = 160;
/**
 * The typed name, the making and the sending share this key, so it has to be the same for all
 * three.
 */
const WHAT = ['meeting room'];

interface Props {
  visible: boolean;
  onClose: () => void;
}

/** The member's meeting rooms, which belong to no chat. */
export function MeetRoomsSheet({ visible, onClose }: Props) {
  const strings = usePack(meetRoomsStrings);
  return (
    <Sheet visible={visible} onClose={onClose} title={strings.meetRoomsTitle} height="85%">
      <Rooms onClose={onClose} />
    </Sheet>
  );
}

/**
 * Holds the state of the sheet's content. ending is the code of the room that is being ended, and
 * undefined when there is none.
 */
function Rooms({ onClose }: Pick<Props, 'onClose'>) {
  const common = useStrings();
  const strings = usePack(meetRoomsStrings);
  const [name, setName] = useTyped(WHAT, '', 'name');
  const make = useMake(newMeetRooms, WHAT);
  const [ending, setEnding] = useState<string>();
  const rooms = useLoad(['meet-rooms'], async () => {
    const all = await listMeetRooms();
    // Once the member has found the room of a lost answer, the next one is new, though it have the same name or none.
    void newMeetRooms.noteSeen(all.map(({ id }) => id));
    // The noting above is not awaited, so the list does not wait for it.
    return all;
  });
  const reportFailure = () => toast.show(strings.meetFailed);
  // The failure also changes when it goes back to undefined, and that is nothing to report.
  useOnChange(rooms.failure, () => rooms.failure !== undefined && reportFailure());

  // The order matters: the name is cleared only once the room is made, so a failed attempt leaves
  // it in the field for the next one.
  const creating = useSubmit(
    async () => {
      // A name of nothing but spaces trims to an empty text and goes out as undefined, while '
      // Plans ' goes out as 'Plans'.
      const { link } = await make({ title: name.trim() || undefined });
      setName('');
      // The room exists by now. A clipboard that refuses must not reject here, or onError would
      // report the making as failed; it only changes the words of the toast.
      const isCopied = await clipboard.write(link).then(
        () => true,
        () => false,
      );
      toast.show(isCopied ? strings.meetRoomsCreated : strings.meetRoomsMade);
    },
    {
      what: WHAT,
      // This error brings its own text for the member; all others get the general one.
      onError: (error) => toast.show(error instanceof AlreadyMadeError ? error.message : strings.meetFailed),
    },
  );
  // Also after a failure, when it may have been made all the same, and after one that was begun before they came back.
  useOnChange(creating.busy, () => !creating.busy && rooms.reload());

  // Ends a room after the member has confirmed it. A refusal from the service is reported and then
  // goes the same way as a success, so the list is loaded again and the mark is cleared in both
  // cases.
  async function end({ id, code, title }: MeetingRecord) {
    const isSure = await confirmAlert({
      title: title ?? strings.meetRoomsDefaultName,
      message: strings.meetRoomsEndConfirm,
      cancelText: common.cancel,
      confirmText: strings.meetRoomsEnd,
      destructive: true,
    });
    if (!isSure) return;
    // The code also picks the card that shows the spinner, and while it is set the button that
    // makes a room is disabled.
    setEnding(code);
    await endMeeting(id).catch(reportFailure);
    // Awaited before the mark is cleared, so that the spinner stays until the load is over.
    await rooms.reload();
    setEnding(undefined);
  }

  // Without data this is empty, which does not yet mean that there are no rooms. The text for an
  // empty list therefore also asks for the status 'ready'.
  const listed = rooms.data ?? [];
  const open = listed.filter(({ status }) => status === 'active');
  // Whatever is not 'active' counts as over, so each listed room lands in exactly one of the two
  // groups.
  const over = listed.filter(({ status }) => status !== 'active');
  // The cards are drawn after a failed load too, below the error, from whatever data is still
  // held. The text for an empty list looks at the open rooms only, so ended ones may stand below
  // it.
  return (
    <View style={styles.body}>
      <Typography variant="caption" color="mute">
        {strings.meetRoomsSub}
      </Typography>
      <Form sending={creating} title={strings.meetRoomsTitle}>
        <BrandInput
          value={name}
          onChangeText={setName}
          maxLength={MAX_NAME_LENGTH}
          placeholder={strings.meetRoomsNamePlaceholder}
          returnKeyType="done"
          onSubmitEditing={creating.submit}
        />
        <BrandButton
          title={strings.meetRoomsCreate}
          icon="plus"
          loading={creating.busy}
          disabled={ending !== undefined}
          onPress={creating.submit}
        />
      </Form>
      {rooms.status === 'loading' ? (
        <ActivityIndicator color={P.red} style={styles.spinner} />
      ) : (
        <>
          {rooms.status === 'failed' && <ErrorState onRetry={rooms.reload} style={styles.spinner} />}
          {open.length === 0 && rooms.status === 'ready' && (
            <Typography color="mute" center style={styles.spinner}>
              {strings.meetRoomsEmpty}
            </Typography>
          )}
          {open.map((room) => (
            <OpenRoom
              key={room.code}
              room={room}
              isEnding={ending === room.code}
              onEnd={() => void end(room)}
              onClose={onClose}
            />
          ))}
          {over.map((room) => (
            <EndedRoom key={room.code} room={room} />
          ))}
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ body: { gap: 12 }, spinner: { marginVertical: 16 } });
