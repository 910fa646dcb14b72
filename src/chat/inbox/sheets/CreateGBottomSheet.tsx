import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { ChatRoomSummary } from '@/chat/core/ChatRoomSummary';
import { openRoom } from '@/chat/inbox/rooms/openRoom';
import { losesWork } from '@/lib/useTyped';
import { watchScreen } from '@/navigation/watchScreen';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet } from '@/ui/primitives';
import { leaveWork } from '@/ui/screen/leaveForm';

import { GroupForm } from './GroupForm';
import { SHEET_EYEBROW } from './sheetTexts';
import { NEW_GROUP } from './useGroupDraft';

/** Long enough for two stacked sheets to leave. */
const OPEN_ROOM_DELAY_MS = 550;

interface Props {
  visible: boolean;
  onClose: () => void;
  /** Called in place of `onClose` once a group is made. */
  onCloseAll: () => void;
  callback?: (room: ChatRoomSummary) => void;
}

export function CreateGBottomSheet({ visible, onClose, onCloseAll, callback }: Props) {
  const height = useWindowDimensions().height - useSafeAreaInsets().top;

  function onDone(room: ChatRoomSummary) {
    const isStillHere = watchScreen();
    onCloseAll();
    setTimeout(() => isStillHere() && openRoom(room), OPEN_ROOM_DELAY_MS);
  }

  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      closeOnBackdrop={false}
      eyebrow={SHEET_EYEBROW}
      scroll={false}
      height={height}
      style={styles.sheet}
    >
      <GroupForm
        onBack={() => leaveWork(losesWork(NEW_GROUP), onClose)}
        onCreated={(room) => callback?.(room)}
        onDone={onDone}
      />
    </Sheet>
  );
}

const styles = StyleSheet.create({ sheet: { maxHeight: '100%' } });
