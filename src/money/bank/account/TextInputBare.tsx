/*
 * Draws a search box whose text belongs to the caller: `value` comes in and each edit goes out
 * through `onChangeText`. There is no separate step that starts the search, so the search key only
 * closes the keyboard.
 */
import { Keyboard } from 'react-native';

import { B } from '@/money/bank/kit/B';
import { hair } from '@/money/bank/kit/s';
import { useT } from '@/money/bank/kit/useT';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, TextInput, View } from '@/ui/primitives';

interface Props {
  /**
   * Has to follow what `onChangeText` reports, or typed text won't stay in the box.
   */
  value: string;
  onChangeText: (text: string) => void;
}

/** Searches as the member types. */
export function TextInputBare({ value, onChangeText }: Props) {
  const t = useT();
  return (
    <View style={styles.box}>
      <Icon name="search" size={16} color={B.mute} />
      <TextInput
        role="searchbox"
        placeholder={t('bqSearchPh')}
        returnKeyType="search"
        autoCorrect={false}
        value={value}
        onChangeText={onChangeText}
        onSubmitEditing={() => Keyboard.dismiss()}
        style={styles.input}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 14,
    borderWidth: hair,
    borderRadius: 12,
    borderColor: B.line,
    backgroundColor: B.surface,
  },
  input: { flex: 1, minHeight: 46, fontSize: 14, color: B.ink },
});
