/*
 * Shows who is in the meeting, in a sheet whose title carries the head count and the limit. The
 * outer component frames the sheet; the inner one holds the list, the button that mutes everybody
 * and the row for adding people. Both read the people through usePeople, so title and list follow
 * the same source.
 */
import { muteInMeeting } from '@/calls/meetings/meetingApi';
import { meetingStrings } from '@/calls/meetings/meetingStrings';
import { usePack } from '@/i18n/usePack';
import { FlashList } from '@/platform/FlashList';
import { Chip } from '@/ui/buttons/Chip';
import { Icon } from '@/ui/icons/Icon';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';

import type { Meet } from './Meet';
import { PersonRow } from './PersonRow';
import { useAdminCall } from './useAdminCall';
import { usePeople } from './usePeople';

interface Props {
  meet: Meet;
  sheet: { visible: boolean; onClose: () => void; onHidden: () => void };
  /** Absent while the member may not add anybody. */
  onAdd?: () => void;
}

export function PeopleSheet({ meet, sheet, onAdd }: Props) {
  const strings = usePack(meetingStrings);
  const { people } = usePeople(meet);
  // The limit belongs to the meeting record; with 7 people and a limit of 50 the title ends in
  // (7/50).
  const { maxParticipants } = meet.meeting;
  // The sheet's own scrolling is off because the list inside scrolls itself and needs a bounded
  // height to do so.
  return (
    <Sheet
      {...sheet}
      title={`${strings.meetParticipants} (${people.length}/${maxParticipants})`}
      height="70%"
      scroll={false}
    >
      <People meet={meet} onAdd={onAdd} />
    </Sheet>
  );
}

/**
 * The mute button depends on the viewer being a host, the add row on onAdd being present, so a
 * host-only right and the lock are judged separately. Hands are passed as extraData because a
 * raised hand changes no item in data, and the list would otherwise not redraw its rows.
 */
function People({ meet, onAdd }: Omit<Props, 'sheet'>) {
  const strings = usePack(meetingStrings);
  const adminCall = useAdminCall();
  const { people, hands } = usePeople(meet);
  return (
    <View style={styles.body}>
      {meet.admin && (
        <Chip
          label={strings.meetMuteAll}
          icon="mic-off"
          onPress={() => adminCall(muteInMeeting(meet.meeting.id), strings.meetMutedAll)}
        />
      )}
      {onAdd && <ListRow title={strings.meetAddPeople} leading={<Icon name="user-plus" />} onPress={onAdd} />}
      <View style={styles.list}>
        <FlashList
          data={people}
          extraData={hands}
          keyExtractor={({ identity }) => identity}
          renderItem={({ item }) => (
            <PersonRow person={item} isHandUp={hands.has(item.identity)} meet={meet} />
          )}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1, alignItems: 'stretch', gap: 8, paddingHorizontal: 16 },
  list: { flex: 1 },
});
