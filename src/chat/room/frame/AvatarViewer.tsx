/*
 * Shows one picture, uncropped, over a dark backdrop that fills the screen. The whole backdrop is
 * one button, so a tap on the picture or the cross closes it as well. It keeps no state of being
 * open: `onClose` has to make the parent stop rendering it.
 */
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { roomStrings } from '@/chat/room/roomStrings';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { Icon } from '@/ui/icons/Icon';
import { UIImage } from '@/ui/images/UIImage';
import { Modal, Pressable, StyleSheet } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

export function AvatarViewer({ uri, onClose }: { uri: string; onClose: () => void }) {
  const { close } = useStrings();
  const { chatPicture } = usePack(roomStrings);
  // The cross is positioned absolutely and so must add the inset itself: an inset of 47 puts it 59
  // from the top.
  const { top } = useSafeAreaInsets();
  return (
    <Modal transparent animationType="fade" aria-label={chatPicture} onRequestClose={onClose}>
      <Pressable aria-label={close} onPress={onClose} style={styles.backdrop}>
        <UIImage source={{ uri }} contentFit="contain" style={styles.picture} />
        <Icon name="x" size={28} color={P.white} style={[styles.cross, { top: top + 12 }]} />
      </Pressable>
    </Modal>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.92)' },
  picture: { width: '88%', aspectRatio: 1, borderRadius: 14 },
  cross: { position: 'absolute', end: 18 },
});
