import { useState } from 'react';
import { Keyboard } from 'react-native';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import type { Sending } from '@/lib/useSubmit';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { BrandField } from '@/ui/inputs/BrandField';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet } from '@/ui/primitives';
import { BrandRow } from '@/ui/rows/BrandRow';

import { repostStrings } from './repostStrings';

const MAX_COMMENT_LENGTH = 2200;

interface Props {
  visible: boolean;
  sending: Sending;
  onClose: () => void;
  onHidden: () => void;
  onRepost: (comment?: string) => void;
}

export function RepostComposeSheet({ visible, sending, onClose, onHidden, onRepost }: Props) {
  const { cancel } = useStrings();
  const [comment, setComment] = useState<string>();
  return (
    <Sheet
      visible={visible}
      closeOnBackdrop={!comment}
      sending={sending}
      onClose={onClose}
      onHidden={onHidden}
      footer={<BrandButton variant="ghost" staysOpen title={cancel} onPress={() => onClose()} />}
    >
      <RepostChoice comment={comment} setComment={setComment} busy={sending.busy} onRepost={onRepost} />
    </Sheet>
  );
}

interface ChoiceProps extends Pick<Props, 'onRepost'> {
  busy: boolean;
  /** Missing until the member chooses to quote. */
  comment?: string;
  setComment: (comment: string) => void;
}

function RepostChoice({ comment, setComment, busy, onRepost }: ChoiceProps) {
  const strings = usePack(repostStrings);

  if (comment === undefined) {
    return (
      <>
        <BrandRow icon="repeat" label={strings.repostAction} onPress={() => onRepost()} />
        <BrandRow icon="edit-3" label={strings.repostComposeQuote} onPress={() => setComment('')} />
      </>
    );
  }

  function quote() {
    Keyboard.dismiss();
    onRepost(comment);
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
