/*
 * Draws a cancel and a confirm button side by side, each calling back to the sheet that holds
 * them.
 */
import { useStrings } from '@/i18n/useStrings';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { pair } from '@/ui/buttons/pair';
import { View } from '@/ui/primitives';

interface Props {
  onPressCancle: () => void;
  onPressDone: () => void;
  /** "Done" unless given. */
  title?: string;
  /**
   * Blocks cancelling too, while the other button shows that it is loading.
   */
  busy?: boolean;
}

/** The two buttons at the foot of a sheet. */
export function DoneCancleBtn({ onPressCancle, onPressDone, title, busy }: Props) {
  const { cancel, Done } = useStrings();
  return (
    <View style={pair.row}>
      <BrandButton variant="ghost" title={cancel} disabled={busy} onPress={onPressCancle} style={pair.half} />
      <BrandButton title={title ?? Done} loading={busy} onPress={onPressDone} style={pair.half} />
    </View>
  );
}
