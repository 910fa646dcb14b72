/*
 * Asks the seller for a message in a sheet and hands it, as typed, to the submit action it was
 * given. The parent decides when the sheet shows; the sheet and its buttons both follow the busy
 * state of that one action. Cancelling goes through leaveForm, which also receives the parent's
 * closing callback.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import type { Submit } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';
import { DecisionButtons } from '@/ui/buttons/DecisionButtons';
import { BrandField } from '@/ui/inputs/BrandField';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet } from '@/ui/primitives';
import { leaveForm } from '@/ui/screen/leaveForm';

import { refundsStrings, refundTexts } from './refundsStrings';

interface Props {
  isVisible: boolean;
  title: string;
  /** What the message is kept under, should it not be sent. */
  what: string[];
  deciding: Submit<[message: string]>;
  onPressCancle: () => void;
}

/** The seller's word on a decision. Who closes it drops what was typed. */
export function RefundModalMessage({ isVisible, title, what, deciding, onPressCancle }: Props) {
  const { Done } = useStrings();
  const { message: label } = usePack(refundsStrings);
  const { typeMessage } = usePack(refundTexts);
  // The text is emptied in onHidden rather than in onClose, and an empty text is not held back
  // here: submit receives whatever the field holds.
  const [message, setMessage] = useTyped(what, '');

  return (
    <Sheet
      visible={isVisible}
      onClose={onPressCancle}
      onHidden={() => setMessage('')}
      closeOnBackdrop={false}
      sending={deciding}
      busy={deciding.busy}
      title={title}
      footer={
        <DecisionButtons
          title={Done}
          busy={deciding.busy}
          onPress={() => deciding.submit(message)}
          onCancel={() => leaveForm(deciding, onPressCancle)}
        />
      }
    >
      <BrandField
        multiline
        label={label}
        placeholder={typeMessage}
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
