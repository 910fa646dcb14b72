/*
 * Shows a post as a card in a modal before it goes out, with one button back to editing and one to
 * publish. It holds no state: the post comes in as a prop and both choices leave through
 * callbacks.
 */
import { usePack } from '@/i18n/usePack';
import { composeStrings } from '@/social/compose/composeStrings';
import type { PostFields } from '@/social/compose/form/PostFields';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Modal, StyleSheet, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Typography } from '@/ui/text/Typography';

import { PreviewCard } from './PreviewCard';

interface Props {
  post: PostFields;
  /** The post cannot go out yet. */
  disabled: boolean;
  /**
   * Called by the edit button, by the screen's back button and by the system's request to close,
   * so it must suit all three.
   */
  onClose: () => void;
  /**
   * Nothing here closes the modal after publishing; that is left to the caller.
   */
  onPublish: () => void;
}

export function PostPreviewModal({ post, disabled, onClose, onPublish }: Props) {
  const strings = usePack(composeStrings);
  const footer = (
    <View style={styles.buttons}>
      <BrandButton
        variant="secondary"
        icon="edit-2"
        title={strings.ppEdit}
        onPress={onClose}
        style={styles.button}
      />
      <BrandButton
        icon="send"
        title={strings.ppPublish}
        disabled={disabled}
        onPress={onPublish}
        style={styles.button}
      />
    </View>
  );

  // No `visible` is passed, so the parent opens and closes the modal by rendering it or not.
  return (
    <Modal animationType="slide" aria-label={strings.ppTitle} onRequestClose={onClose}>
      <BrandScreen title={strings.ppTitle} onBack={onClose} footer={footer}>
        <Typography variant="caption" center>
          {strings.ppHint}
        </Typography>
        <PreviewCard post={post} />
      </BrandScreen>
    </Modal>
  );
}

/**
 * Both buttons grow from at least 40% to fill a row, and wrap onto two rows where their labels
 * need more room.
 */
const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  button: { flexGrow: 1, minWidth: '40%', paddingHorizontal: 8 },
});
