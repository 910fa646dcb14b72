import { useState } from 'react';
import { Keyboard } from 'react-native';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { BrandField } from '@/ui/inputs/BrandField';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet } from '@/ui/primitives';
import { BrandRow } from '@/ui/rows/BrandRow';

import { repostStrings } from './repostStrings';

const MAX_COMMENT_LENGTH = 2200;

interface Props {
  visible: boolean;
  busy: boolean;
  onClose: () => void;
  onRepost: (comment?: string) => void;
}

export function RepostComposeSheet({ visible, busy, onClose, onRepost }: Props) {
  const { cancel } = useStrings();
  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      footer={<BrandButton variant="ghost" title={cancel} onPress={() => onClose()} />}
    >
      <RepostChoice busy={busy} onRepost={onRepost} />
    </Sheet>
  );
}

/** Mounted only while the sheet shows, so every opening starts at the choice. */
function RepostChoice({ busy, onRepost }: Pick<Props, 'busy' | 'onRepost'>) {
  const strings = usePack(repostStrings);
  const [comment, setComment] = useState<string>();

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
