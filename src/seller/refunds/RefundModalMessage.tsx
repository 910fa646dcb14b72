import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { DecisionButtons } from '@/ui/buttons/DecisionButtons';
import { BrandField } from '@/ui/inputs/BrandField';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet } from '@/ui/primitives';

import { refundsStrings, refundTexts } from './refundsStrings';

interface Props {
  isVisible: boolean;
  title: string;
  busy: boolean;
  onPressCancle: () => void;
  onPress: (message: string) => void;
}

/** The seller's word on a decision. Every opening starts empty. */
export function RefundModalMessage({ isVisible, title, busy, onPressCancle, onPress }: Props) {
  const { Done } = useStrings();
  const { message: label } = usePack(refundsStrings);
  const { typeMessage } = usePack(refundTexts);
  const [message, setMessage] = useState('');

  return (
    <Sheet
      visible={isVisible}
      onClose={onPressCancle}
      onHidden={() => setMessage('')}
      closeOnBackdrop={false}
      busy={busy}
      title={title}
      footer={
        <DecisionButtons title={Done} busy={busy} onPress={() => onPress(message)} onCancel={onPressCancle} />
      }
    >
      <BrandField
        multiline
        label={label}
        placeholder={typeMessage}
        editable={!busy}
        value={message}
        onChangeText={setMessage}
        style={styles.field}
      />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  field: { minHeight: 180 },
});
