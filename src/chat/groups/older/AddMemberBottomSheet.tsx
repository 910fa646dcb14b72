/*
 * Lets someone pick users in a nearly full-height sheet and add them to a room together. The outer
 * component sizes the sheet and keys the inner one by opening, so a new key starts with nobody
 * picked. The inner one holds the picks, passes them to the picker and hands the whole list to
 * addMembers. A success closes the sheet if it is still mounted, while a failure shows a toast and
 * leaves the picks as they were.
 */
import { useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { refusalText } from '@/chat/core/chatErrors';
import { addMembers } from '@/chat/groups/groupChanges';
import { MembersPicker } from '@/chat/inbox/sheets/MembersPicker';
import { pickMember } from '@/chat/inbox/sheets/pickMember';
import { SHEET_EYEBROW } from '@/chat/inbox/sheets/sheetTexts';
import type { RoomDetail } from '@/chat/room/history/RoomDetail';
import type { User } from '@/core/user/User';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useAtStake } from '@/lib/useAtStake';
import { useIsMounted } from '@/lib/useIsMounted';
import { useSubmit } from '@/lib/useSubmit';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Sheet } from '@/ui/overlays/Sheet';
import { useOpeningKey } from '@/ui/overlays/useOpeningKey';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandBackButton } from '@/ui/screen/BrandBackButton';
import { FormWork } from '@/ui/screen/FormWork';
import { leaveForm } from '@/ui/screen/leaveForm';
import { Typography } from '@/ui/text/Typography';
import { toast } from '@/ui/toast';

import { fixedGroupStrings, olderGroupStrings } from './olderGroupStrings';

interface Props {
  visible: boolean;
  room: RoomDetail;
  onClose: () => void;
}

/** Finds members and adds them to the group. */
export function AddMemberBottomSheet({ visible, room, onClose }: Props) {
  // Stops the sheet below the top inset: a window 800 high with an inset of 50 gives 750.
  const height = useWindowDimensions().height - useSafeAreaInsets().top;
  const openingKey = useOpeningKey(visible);
  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      eyebrow={room.name || SHEET_EYEBROW}
      scroll={false}
      height={height}
      style={styles.sheet}
    >
      <AddMembers key={openingKey} room={room} onClose={onClose} />
    </Sheet>
  );
}

function AddMembers({ room, onClose }: Omit<Props, 'visible'>) {
  const common = useStrings();
  const strings = usePack(olderGroupStrings);
  const notices = usePack(fixedGroupStrings);
  const [picked, setPicked] = useState<readonly User[]>([]);
  const isMounted = useIsMounted();
  // Rebuilt on each render, so the picker's idea of who is already in the group follows
  // room.userList.
  const present = new Set(room.userList.map(({ id }) => id));

  const addition = useSubmit(
    async () => {
      // A rejection here skips the close below and goes to the error handler, so the same picks
      // can be sent again.
      await addMembers(room, picked);
      // The sheet may have been closed meanwhile, and opened for others.
      if (isMounted()) onClose();
    },
    (error) => toast.show(refusalText(error, common) ?? notices.addFailed, toast.LONG),
  );

  // The room id keeps one group's unsent picks apart from another's. The same value goes to
  // useAtStake and, inside sending, to FormWork and leaveForm, so all three speak of the same
  // work.
  const what = ['group members', room.id];
  useAtStake(what, picked);
  // What is on its way goes on without the sheet, which may be opened for others meanwhile.
  const sending = { ...addition, what };

  // The add button is only dimmed while nobody is picked, not disabled, so that a press can still
  // explain itself with a toast. Removal filters the latest list by id, so it does not depend on
  // the user object being the same one.
  return (
    <>
      <FormWork sending={sending} />
      <View style={styles.header}>
        <BrandBackButton onPress={() => leaveForm(sending, onClose)} />
        <Typography role="heading" variant="title" numberOfLines={2} style={styles.title}>
          {strings.addMembers}
        </Typography>
        <BrandButton
          small
          title={common.add}
          loading={addition.busy}
          style={picked.length === 0 && styles.dimmed}
          onPress={() => (picked.length > 0 ? addition.submit() : toast.show(notices.nobodyPicked))}
        />
      </View>
      <MembersPicker
        members={picked}
        present={present}
        allPresent={strings.alreadyInGroup}
        onAdd={(user) => void pickMember(user, setPicked)}
        onRemove={({ id }) => setPicked((now) => now.filter((user) => user.id !== id))}
      />
    </>
  );
}

const styles = StyleSheet.create({
  sheet: { maxHeight: '100%' },
  header: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16, paddingBottom: 12 },
  title: { flex: 1 },
  dimmed: { opacity: 0.5 },
});
