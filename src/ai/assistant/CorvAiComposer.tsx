/*
 * Draws the input under the chat and hands a finished question to `onSend`. The text lives in the
 * `corvAiQuestion` store instead of component state, so it does not depend on this component
 * staying mounted.
 */
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useStore } from '@/lib/useStore';
import { growsWithText } from '@/platform/inputContent';
import { IconButton } from '@/ui/buttons/IconButton';
import { StyleSheet, TextInput, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { corvAiQuestion, MAX_QUESTION_LENGTH } from './corvAiChat';
import { corvAiStrings } from './corvAiStrings';

interface Props {
  /**
   * Holds back the button only. The member can go on typing while an answer is on its way.
   */
  canSend: boolean;
  onSend: (text: string) => void;
}

export function CorvAiComposer({ canSend, onSend }: Props) {
  const { send } = useStrings();
  const strings = usePack(corvAiStrings);
  const { bottom } = useSafeAreaInsets();
  const text = useStore(corvAiQuestion);

  // `text` is the value from this render, so clearing the store first does not empty what is sent.
  // It goes out as typed: the trim at the button only keeps blank questions from being sent.
  function submit() {
    corvAiQuestion.set('');
    onSend(text);
  }

  // The larger of the two is the padding, not their sum: an inset of 34 gives 34, and none gives
  // 10.
  return (
    <View style={[styles.composer, { paddingBottom: Math.max(bottom, 10) }]}>
      <View style={styles.row}>
        <TextInput
          multiline
          maxLength={MAX_QUESTION_LENGTH}
          value={text}
          onChangeText={corvAiQuestion.set}
          aria-label={strings.caiPlaceholder}
          placeholder={strings.caiPlaceholder}
          placeholderTextColor={P.placeholder}
          style={[styles.input, growsWithText]}
        />
        <IconButton
          icon="arrow-up"
          label={send}
          variant="primary"
          disabled={!canSend || !text.trim()}
          onPress={submit}
        />
      </View>
      <Typography center variant="caption" color="mute">
        {strings.caiDisclaimer}
      </Typography>
    </View>
  );
}

const styles = StyleSheet.create({
  composer: { gap: 6, paddingHorizontal: 16, paddingTop: 8 },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 8 },
  input: {
    flex: 1,
    minHeight: 44,
    maxHeight: 130,
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderRadius: 22,
    borderWidth: 1,
    borderColor: P.line,
    backgroundColor: P.surface,
    fontFamily: fonts.PoppinsRegular,
    fontSize: 15,
    lineHeight: 22,
    color: P.ink,
  },
});
