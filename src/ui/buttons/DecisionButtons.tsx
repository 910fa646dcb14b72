import { use } from 'react';

import { useStrings } from '@/i18n/useStrings';
import { Closing } from '@/ui/basics/Closing';
import { View } from '@/ui/primitives';

import { BrandButton } from './BrandButton';
import { pair } from './pair';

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
    <View style={pair.row}>
      <BrandButton
        variant="ghost"
        title={cancelTitle ?? cancel}
        disabled={busy && !canLeave}
        staysOpen={canLeave}
        onPress={onCancel}
        style={pair.half}
      />
      <BrandButton title={title} loading={busy} onPress={onPress} style={pair.half} />
    </View>
  );
}
