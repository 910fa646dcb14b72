import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { BrandField } from '@/ui/inputs/BrandField';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet } from '@/ui/primitives';

import { groupChatText } from './groupChatStrings';
import type { GroupChat } from './useGroupChat';

const MIN_OPTIONS = 2;
const MAX_OPTIONS = 10;
const EMPTY = { question: '', options: ['', ''] };

interface Props {
  visible: boolean;
  onClose: () => void;
  send: GroupChat['send'];
}

/** What was typed stays until it has been sent. */
export function PollForm({ visible, onClose, send }: Props) {
  const strings = usePack(groupChatText);
  const [{ question, options }, setTyped] = useState(EMPTY);
  const setOptions = (next: string[]) => setTyped((now) => ({ ...now, options: next }));

  const { submit, busy } = useSubmit(async () => {
    const q = question.trim().slice(0, 200);
    const o = options.flatMap((option) => option.trim().slice(0, 80) || []).slice(0, MAX_OPTIONS);
    if (!q || o.length < MIN_OPTIONS) return;
    await send({ k: 'poll', poll: { q, o } });
    setTyped(EMPTY);
    onClose();
  });

  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      busy={busy}
      title={strings.poll}
      contentStyle={styles.form}
      footer={<BrandButton title={strings.pollCreate} variant="secondary" loading={busy} onPress={submit} />}
    >
      <BrandField
        label={strings.pollQ}
        value={question}
        onChangeText={(text) => setTyped((now) => ({ ...now, question: text }))}
      />
      {options.map((option, index) => (
        <BrandField
          key={index}
          label={`${strings.pollOpt} ${index + 1}`}
          value={option}
          onChangeText={(text) => setOptions(options.with(index, text))}
        />
      ))}
      {options.length < MAX_OPTIONS && (
        <TextButton title={strings.pollAdd} onPress={() => setOptions([...options, ''])} />
      )}
    </Sheet>
  );
}

const styles = StyleSheet.create({ form: { gap: 10 } });
