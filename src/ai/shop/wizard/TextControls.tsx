/*
 * Takes a text answer, from a chip, the field or the keyboard. The parent holds the text: typing
 * goes out through onType, while onAnswer completes the question.
 */
import { useState } from 'react';

import { Chip } from '@/ai/kit/Chip';
import { ui } from '@/ai/kit/ui';
import { zibboAiStrings } from '@/ai/shop/zibboAiStrings';
import { usePack } from '@/i18n/usePack';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { BrandField } from '@/ui/inputs/BrandField';
import { StyleSheet, View } from '@/ui/primitives';

import { maxLengthOf, type Question } from './questions';

interface Props {
  question: Question;
  text: string;
  onType: (text: string) => void;
  onAnswer: (text: string) => void;
}

export function TextControls({ question, text, onType, onAnswer }: Props) {
  const strings = usePack(zibboAiStrings);
  /** From an earlier visit to the question. */
  const [answered] = useState(text);
  const { key, placeholder, required, long, chips = [] } = question;
  // Sends the text as it stands; trimming only decides whether the button is enabled.
  const send = () => onAnswer(text);
  // Skipping keeps the answer that stood here on arrival and drops newer typing. If "Potters" was
  // changed to "Pot", "Potters" is sent; if the field was emptied or holds only spaces, the answer
  // becomes empty.
  const skip = () => onAnswer(text.trim() && answered);

  // A chip answers at once with its translated label and is lit when the text equals that label.
  // In a long field the return key is left for new lines. For a required question an empty View
  // stands in for "Skip", so that the row's spacing keeps "Send" at the end.
  return (
    <View style={styles.controls}>
      {chips.length > 0 && (
        <View style={ui.row}>
          {chips.map((chip) => (
            <Chip
              key={chip}
              label={strings[chip]}
              on={strings[chip] === text}
              onPress={() => onAnswer(strings[chip])}
            />
          ))}
        </View>
      )}
      <BrandField
        accessibilityLabel={strings[question.text]}
        placeholder={strings[placeholder ?? 'typeAnswer']}
        maxLength={maxLengthOf(question)}
        multiline={long}
        value={text}
        onChangeText={onType}
        containerStyle={styles.field}
        {...(!long && { returnKeyType: 'send', onSubmitEditing: send })}
        {...(key === 'url' && { autoCapitalize: 'none', autoCorrect: false, keyboardType: 'url' })}
      />
      <View style={styles.actions}>
        {required ? <View /> : <TextButton underlined title={strings.skip} onPress={skip} />}
        <BrandButton small title={strings.send} disabled={Boolean(required) && !text.trim()} onPress={send} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  controls: { gap: 12 },
  field: { marginTop: 0 },
  actions: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
