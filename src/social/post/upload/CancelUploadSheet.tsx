/*
 * Asks whether to stop the running upload, and aborts it through the shared `controller` on
 * confirmation. Closing the sheet or pressing cancel leaves the upload running.
 */
import { controller } from '@/core/upload/uploadRun';
import { usePack } from '@/i18n/usePack';
import { DecisionButtons } from '@/ui/buttons/DecisionButtons';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { uploadStrings } from './uploadStrings';

export function CancelUploadSheet({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  const strings = usePack(uploadStrings);

  // The sheet does not wait for the upload to wind down: it signals the abort, then closes through
  // the parent, which owns `visible`.
  function abort() {
    controller.abort();
    onClose();
  }

  return (
    <Sheet visible={visible} onClose={onClose} eyebrow="Fennik · Upload" title={strings.cancelThePost}>
      <Typography color="mute">{strings.contentCancelThePost}</Typography>
      <View style={styles.buttons}>
        <DecisionButtons
          title={strings.confirm}
          cancelTitle={strings.cancel}
          onPress={abort}
          onCancel={onClose}
        />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  buttons: { marginTop: 12 },
});
