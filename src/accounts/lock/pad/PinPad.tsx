/*
 * Shows a numeric keypad with a row of dots above it that tells how much has been typed. It keeps
 * no digits itself: each key works out the next string from `digits` and hands it to `onChange`,
 * and the pad changes only once the parent passes that string back. Length and completeness come
 * from `pinEntry`, so the dots and the point where typing stops agree.
 */
import { range } from 'es-toolkit/math';
import { useWindowDimensions } from 'react-native';

import { lockStrings } from '@/accounts/lock/lockStrings';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { direction } from '@/platform/direction';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { Pressable, StyleSheet, View } from '@/ui/primitives';
import { AntonText } from '@/ui/text/AntonText';
import { P } from '@/ui/theme/P';

import { isCompletePin, PIN_LENGTH } from './pinEntry';

/**
 * Three keys and two gaps of 22 make a row 248 wide, or 206 with the short keys.
 */
const KEY_SIZE = 68;
/**
 * A window of exactly 700 still gets the large keys.
 */
const SHORT_WINDOW = 700;
const SHORT_KEY_SIZE = 54;
const DIGIT_ROWS = [
  ['1', '2', '3'],
  ['4', '5', '6'],
  ['7', '8', '9'],
];

interface Props {
  digits: string;
  /** Not called for a key that changes nothing. */
  onChange: (digits: string) => void;
}

export function PinPad({ digits, onChange }: Props) {
  const strings = useStrings();
  const { pinProgress } = usePack(lockStrings);
  const isShort = useWindowDimensions().height < SHORT_WINDOW;
  // The short size has to come second, since later styles override earlier ones.
  const key = [styles.key, isShort && styles.shortKey];

  // Builds one key. On a full pad the press stops at `isCompletePin`: '123' becomes '1234', and a
  // fifth digit is dropped without a call.
  const digitKey = (digit: string) => (
    <Pressable
      key={digit}
      onPress={() => isCompletePin(digits) || onChange(digits + digit)}
      style={({ pressed }) => [key, styles.tile, pressed && styles.pressed]}
    >
      {({ pressed }) => (
        <AntonText size={26} style={{ color: pressed ? P.onRed : P.ink }}>
          {digit}
        </AntonText>
      )}
    </Pressable>
  );

  // The dots form a single accessible element whose label gives the count but not the digits. With
  // two typed, slots 0 and 1 are filled. In the last row an empty view of key size holds the left
  // column, which keeps 0 under 8, and delete does nothing on an empty pad.
  return (
    <View style={styles.pad}>
      <View
        accessible
        role="img"
        aria-label={fill(pinProgress, { typed: digits.length, length: PIN_LENGTH })}
        style={[styles.row, styles.dots]}
      >
        {range(PIN_LENGTH).map((slot) => (
          <View key={slot} style={[styles.ring, slot < digits.length && styles.filledRing]}>
            {slot < digits.length && <View style={styles.dot} />}
          </View>
        ))}
      </View>
      {DIGIT_ROWS.map((row) => (
        <View key={row[0]} style={styles.row}>
          {row.map(digitKey)}
        </View>
      ))}
      <View style={styles.row}>
        <View style={key} />
        {digitKey('0')}
        <Touchable
          accessibilityLabel={strings.delete}
          onPress={() => digits && onChange(digits.slice(0, -1))}
          style={key}
        >
          <Icon name="delete" size={26} color={P.ink} />
        </Touchable>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  pad: { alignItems: 'center', gap: 14 },
  // A keypad runs from left to right in every language.
  row: { flexDirection: direction.isRTL ? 'row-reverse' : 'row', gap: 22 },
  dots: { marginBottom: 16 },
  ring: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: P.mute,
    borderRadius: 10,
  },
  filledRing: { borderColor: P.red },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: P.red },
  key: { width: KEY_SIZE, height: KEY_SIZE, alignItems: 'center', justifyContent: 'center' },
  shortKey: { width: SHORT_KEY_SIZE, height: SHORT_KEY_SIZE },
  tile: { borderWidth: 2, borderColor: P.edge, borderRadius: 18, backgroundColor: P.surface },
  pressed: { borderColor: P.red, backgroundColor: P.red },
});
