/*
 * Shows one unsent photo as a row: a small thumbnail, a retry button and a bin button. It keeps no
 * state and sends nothing itself; both presses go straight to the caller's callbacks.
 */
import { useStrings } from '@/i18n/useStrings';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { IconButton } from '@/ui/buttons/IconButton';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

interface Props {
  uri: string;
  /**
   * Called on every press of retry; the row has no busy state, so holding back a second send is up
   * to the caller.
   */
  onSend: () => void;
  onDiscard: () => void;
}

/** A photo that could not be posted, and can be sent again. */
export function UnsentPhoto({ uri, onSend, onDiscard }: Props) {
  const strings = useStrings();
  return (
    <View style={styles.row}>
      <UIImage source={{ uri }} style={styles.photo} />
      <BrandButton small variant="secondary" title={strings.retry} onPress={onSend} />
      <IconButton icon="trash-2" label={strings.remove} size={18} color={P.mute} onPress={onDiscard} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingBottom: 8 },
  photo: { width: 48, height: 48, borderRadius: 8 },
});
