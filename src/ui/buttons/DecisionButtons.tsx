import { use } from 'react';

import { useStrings } from '@/i18n/useStrings';
import { Closing } from '@/ui/basics/Closing';
import { StyleSheet, View } from '@/ui/primitives';

import { BrandButton } from './BrandButton';

interface Props {
  title: string;
  /** "Cancel" unless given. */
  cancelTitle?: string;
  /** What was decided is being sent. */
  busy?: boolean;
  onPress: () => void;
  onCancel: () => void;
}

/** The two ways out of a sheet that asks for a decision. */
export function DecisionButtons({ title, cancelTitle, busy, onPress, onCancel }: Props) {
  const { cancel } = useStrings();
  const canLeave = use(Closing)?.canLeave ?? false;
  return (
    <View style={styles.row}>
      <BrandButton
        variant="ghost"
        title={cancelTitle ?? cancel}
        disabled={busy && !canLeave}
        staysOpen={canLeave}
        onPress={onCancel}
        style={styles.half}
      />
      <BrandButton title={title} loading={busy} onPress={onPress} style={styles.half} />
    </View>
  );
}

const styles = StyleSheet.create({
  // They stand one above the other where a word would break.
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  half: { flexGrow: 1, minWidth: '40%', paddingHorizontal: 8 },
});
