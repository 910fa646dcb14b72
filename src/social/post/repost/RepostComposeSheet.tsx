/*
 * Offers a plain repost or a quote in one sheet, and `comment` alone decides which step is drawn.
 * While it is undefined the two choices show; once it is a string the text field shows. The caller
 * holds that value, so choosing to quote only calls `setComment('')` and the next render brings
 * the field. Both ways end in the same `onRepost`, which is handed no text, so the caller uses the
 * comment it holds.
 */
import { Keyboard } from 'react-native';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import type { Sending } from '@/lib/useSubmit';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { BrandField } from '@/ui/inputs/BrandField';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet } from '@/ui/primitives';
import { BrandRow } from '@/ui/rows/BrandRow';
import { leaveForm } from '@/ui/screen/leaveForm';

import { repostStrings } from './repostStrings';

const MAX_COMMENT_LENGTH = 2200;

interface ChoiceProps {
  /** Missing until the member chooses to quote. */
  comment: string | undefined;
  setComment: (comment: string) => void;
  onRepost: () => void;
}

interface Props extends ChoiceProps {
  visible: boolean;
  sending: Sending;
  onClose: () => void;
  onHidden: () => void;
}

/**
 * The backdrop closes the sheet while nothing is typed, so for undefined and for an empty string.
 * From the first character on it does not, and a stray tap loses no words.
 */
export function RepostComposeSheet({ visible, sending, onClose, onHidden, ...choice }: Props) {
  const { cancel } = useStrings();
  return (
    <Sheet
      visible={visible}
      closeOnBackdrop={!choice.comment}
      sending={sending}
      onClose={onClose}
      onHidden={onHidden}
      footer={
        <BrandButton variant="ghost" staysOpen title={cancel} onPress={() => leaveForm(sending, onClose)} />
      }
    >
      <RepostChoice {...choice} busy={sending.busy} />
    </Sheet>
  );
}

function RepostChoice({ comment, setComment, busy, onRepost }: ChoiceProps & { busy: boolean }) {
  const strings = usePack(repostStrings);

  // Compared with undefined, as an empty string is a quote with nothing typed yet. A check for a
  // falsy value would throw the member back to the choices on clearing the field.
  if (comment === undefined) {
    return (
      <>
        <BrandRow icon="repeat" label={strings.repostAction} onPress={onRepost} />
        <BrandRow icon="edit-3" label={strings.repostComposeQuote} onPress={() => setComment('')} />
      </>
    );
  }

  function quote() {
    Keyboard.dismiss();
    onRepost();
  }

  return (
    <>
      <BrandField
        multiline
        autoFocus
        aria-label={strings.repostComposePlaceholder}
        placeholder={strings.repostComposePlaceholder}
        maxLength={MAX_COMMENT_LENGTH}
        value={comment}
        onChangeText={setComment}
      />
      <BrandButton title={strings.repostComposeQuote} loading={busy} onPress={quote} style={styles.quote} />
    </>
  );
}

const styles = StyleSheet.create({ quote: { marginTop: 12 } });
