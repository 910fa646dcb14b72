/*
 * Collects the size, small, value and colour of one new variant in a sheet and hands them to the
 * parent as four strings. All four sit in the one `typed` object, which the text fields and the
 * colour picker update by copying it with one entry replaced. The save action in the header and
 * the button below the fields both run `add`, which reports the entries, closes the sheet and then
 * resets the object. Whether the colour picker shows is separate state, held by `useSheet`.
 */
import { useState } from 'react';

import { HeadingTitle } from '@/ads/HeadingTitle';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { typedDigits } from '@/lib/amount';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { BrandField } from '@/ui/inputs/BrandField';
import { Sheet } from '@/ui/overlays/Sheet';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { BrandHeaderAction } from '@/ui/screen/BrandHeaderAction';
import { P } from '@/ui/theme/P';

import { ColorModal } from './ColorModal';
import { variantStrings } from './variantStrings';

/**
 * Serves as the first state and as the state after an add, so each new variant starts from the
 * same blank form.
 */
const EMPTY = { size: '', small: '', value: '', color: '' };

interface Props {
  visible: boolean;
  onClose: () => void;
  onValueChange: (size: string, small: string, value: string, color: string) => void;
}

/** Takes one new variant. Cancelling keeps what was typed, and adding clears it. */
export function VarientBottomSheetComponent({ visible, onClose, onValueChange }: Props) {
  const { cancel, save } = useStrings();
  const strings = usePack(variantStrings);
  const [typed, setTyped] = useState(EMPTY);
  const colors = useSheet();

  function add() {
    onValueChange(typed.size, typed.small, typed.value, typed.color);
    onClose();
    // The state belongs to this component and not to the sheet, so closing alone does not reset
    // it. Without this line the next variant would start with the entries of the last.
    setTyped(EMPTY);
  }

  // The name picks both the placeholder and the entry in `typed`, so the two must share their
  // keys. The value field spreads these props first and then gives its own `onChangeText`, which
  // replaces this one and passes the text through `typedDigits`.
  const field = (name: 'size' | 'small' | 'value') => ({
    placeholder: strings[name],
    value: typed[name],
    onChangeText: (text: string) => setTyped({ ...typed, [name]: text }),
  });

  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      leading={<TextButton title={cancel} onPress={onClose} />}
      title={strings.voptions}
      right={<BrandHeaderAction title={save} onPress={add} />}
    >
      <View style={styles.row}>
        <HeadingTitle title="Color :" style={styles.heading} />
        <Touchable accessibilityLabel="Choose Color" onPress={colors.open} style={styles.chooser}>
          {typed.color ? (
            <View style={[styles.swatch, { backgroundColor: typed.color }]} />
          ) : (
            <Text>{' Choose Color'}</Text>
          )}
        </Touchable>
      </View>
      <HeadingTitle title={strings.oName} />
      <BrandField {...field('size')} />
      <HeadingTitle title={strings.oValue} />
      <BrandField {...field('small')} />
      <BrandField
        {...field('value')}
        keyboardType="number-pad"
        onChangeText={(text) => setTyped({ ...typed, value: typedDigits(text) })}
      />
      <BrandButton title="+ Add variant" onPress={add} style={styles.add} />
      <ColorModal
        visible={colors.visible}
        onClose={(color) => {
          // The picker may close without a colour, and then the one chosen before stays.
          if (color) setTyped({ ...typed, color });
          colors.close();
        }}
      />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  heading: { width: undefined },
  chooser: { minHeight: 44, justifyContent: 'center' },
  swatch: { width: 30, height: 30, borderWidth: 1, borderColor: P.edge, borderRadius: 15 },
  add: { marginTop: 18 },
});
