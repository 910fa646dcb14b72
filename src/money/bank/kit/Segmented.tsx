/*
 * Draws a row of equally wide segments of which the one matching `value` stands out. The parent
 * holds the choice and gets the pressed item's value through onChange.
 */
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { labelFit } from '@/ui/text/labelFit';
import { fonts } from '@/ui/theme/fonts';

import { B } from './B';
import { hair } from './s';

/**
 * The type parameter ties the items, the value and the callback to the same set of strings, so a
 * caller's union survives into onChange.
 */
interface Props<Value extends string> {
  items: readonly { value: Value; label: string }[];
  value: Value;
  onChange: (value: Value) => void;
}

export function Segmented<Value extends string>({ items, value, onChange }: Props<Value>) {
  return (
    <View style={styles.track}>
      {items.map((item) => {
        // If no item matches, none is marked. Values must be unique, as they also serve as keys.
        const isChosen = item.value === value;
        return (
          <Touchable
            key={item.value}
            selected={isChosen}
            onPress={() => onChange(item.value)}
            style={[styles.segment, isChosen && styles.chosen]}
          >
            <Text {...labelFit(item.label)} style={[styles.label, isChosen && styles.chosenLabel]}>
              {item.label}
            </Text>
          </Touchable>
        );
      })}
    </View>
  );
}

/**
 * Every segment has a transparent border, so that choosing one colours it without moving the
 * label.
 */
const styles = StyleSheet.create({
  track: { flexDirection: 'row', marginTop: 12, padding: 3, borderRadius: 12, backgroundColor: B.soft },
  segment: {
    flex: 1,
    minHeight: 44,
    paddingHorizontal: 8,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: hair,
    borderRadius: 10,
    borderColor: 'transparent',
  },
  chosen: { borderColor: B.line, backgroundColor: B.surface },
  label: { fontFamily: fonts.PoppinsRegular, fontSize: 13, textAlign: 'center', color: B.mute },
  chosenLabel: { fontFamily: fonts.PoppinsMedium, color: B.ink },
});
