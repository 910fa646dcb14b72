import { controller } from '@/core/upload/uploadRun';
import { usePack } from '@/i18n/usePack';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { uploadStrings } from './uploadStrings';

export function CancelUploadSheet({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  const strings = usePack(uploadStrings);

  function abort() {
    controller.abort();
    onClose();
  }

  return (
    <Sheet visible={visible} onClose={onClose} eyebrow="Fennik · Upload" title={strings.cancelThePost}>
      <Typography color="mute">{strings.contentCancelThePost}</Typography>
      <View style={styles.buttons}>
        <BrandButton variant="ghost" title={strings.cancel} onPress={() => onClose()} style={styles.button} />
        <BrandButton title={strings.confirm} onPress={abort} style={styles.button} />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 12, marginTop: 12 },
  button: { flex: 1 },
});
