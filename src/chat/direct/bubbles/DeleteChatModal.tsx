/*
 * Asks in a sheet for whom a message is to be deleted. It keeps no state and deletes nothing: each
 * button calls back. The two delete buttons do not close the sheet, so the caller has to, as
 * BubbleFrame does in its remove.
 */
import { roomStrings } from '@/chat/room/roomStrings';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet } from '@/ui/primitives';

interface Props {
  isVisible: boolean;
  /** Only its sender may delete a message for everyone. */
  isMe: boolean;
  onClose: () => void;
  onDeleteForMe: () => void;
  onDeleteForEveryone: () => void;
}

export function DeleteChatModal({ isVisible, isMe, onClose, onDeleteForMe, onDeleteForEveryone }: Props) {
  const { cancel } = useStrings();
  const strings = usePack(roomStrings);
  // Cancel and dismissing the sheet share one callback, so neither can be told from the other.
  return (
    <Sheet
      visible={isVisible}
      onClose={onClose}
      title={strings.chatDeleteQuestion}
      contentStyle={styles.buttons}
    >
      {isMe && <BrandButton title={strings.chatDeleteForEveryone} onPress={onDeleteForEveryone} />}
      <BrandButton title={strings.chatDeleteForMe} onPress={onDeleteForMe} />
      <BrandButton variant="secondary" title={cancel} onPress={onClose} />
    </Sheet>
  );
}

const styles = StyleSheet.create({ buttons: { gap: 10 } });
