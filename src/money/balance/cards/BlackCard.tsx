/*
 * Draws a payment card for display, with the holder's name, the last four digits of a made-up
 * number and two balances. Face paints the background first, and the texts lie on top of it. The
 * digits are derived from the user id through cardNumber, so they stay the same for the same
 * member.
 */
import { useId } from 'react';
import Svg, { Defs, RadialGradient, Rect, Stop } from 'react-native-svg';

import { money } from '@/core/format/money/money';
import { usePack } from '@/i18n/usePack';
import { CardShape } from '@/ui/layout/CardShape';
import { ZwipZMark } from '@/ui/marks/ZwipZMark';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { cardNumber } from './cardNumber';
import { cardStrings } from './cardStrings';

const NIGHT = '#0B0F1A';
const GLOW = '#2F6BFF';
const CREAM = '#FFF8EC';
/** A line without letters takes the direction of an Arabic app, and each balance would stand under the other's name. */
const FROM_THE_LEFT = '\u200E';

/**
 * Either balance may be null or left out, and both cases show a dash.
 */
interface Props {
  name: string;
  userId: string | undefined;
  ravud?: number | null;
  vcvq?: number | null;
}

/**
 * The loose comparison catches null and undefined but not 0, so an empty wallet shows an amount
 * and not a dash.
 */
const balanceText = (amount: Props['ravud'], digits: number) =>
  amount == null ? '—' : money(amount, digits);

/**
 * The prefix is part of the seed: the id "abc" gives "cq-abc", whose number ends in 1826, and
 * changing the prefix would change the digits of existing members. Without an id the seed is just
 * "cq-", so the digits are then the same for everyone. An empty name also has a fallback.
 */
export function BlackCard({ name, userId = '', ravud, vcvq }: Props) {
  const s = usePack(cardStrings);
  return (
    <View role="group" aria-label={s.blackCard} style={styles.card}>
      <Face />
      <CardShape>
        <View style={styles.row}>
          <ZwipZMark size={26} />
          <Text style={styles.brand}>ZWIVENTA BLACK</Text>
        </View>
        <Text style={styles.number}>•••• •••• •••• {cardNumber(`cq-${userId}`).slice(-4)}</Text>
        <View style={[styles.row, styles.foot]}>
          <View style={styles.holder}>
            <Text style={styles.label}>{s.cardHolder}</Text>
            <Text style={styles.value}>{(name || 'Corvanta').toUpperCase()}</Text>
          </View>
          <View style={styles.balances}>
            <Text style={styles.label}>rAVUD · vCVQ</Text>
            <Text style={styles.value}>
              {`${FROM_THE_LEFT}${balanceText(ravud, 2)} · ${balanceText(vcvq, 0)}`}
            </Text>
          </View>
        </View>
      </CardShape>
    </View>
  );
}

/**
 * The solid fill must be drawn before the glow, which fades from 0.6 opacity at the top right
 * corner to nothing and would otherwise be covered.
 */
function Face() {
  // A gradient is referred to by id, so each face needs its own in case several are drawn at once.
  const glow = useId();
  return (
    <Svg width="100%" height="100%" style={StyleSheet.absoluteFill}>
      <Defs>
        <RadialGradient id={glow} cx="100%" cy="0%" r="90%">
          <Stop offset="0" stopColor={GLOW} stopOpacity={0.6} />
          <Stop offset="1" stopColor={GLOW} stopOpacity={0} />
        </RadialGradient>
      </Defs>
      <Rect width="100%" height="100%" fill={NIGHT} />
      <Rect width="100%" height="100%" fill={`url(#${glow})`} />
    </Svg>
  );
}

/**
 * Shared by the texts on the card and spread first, so that a style can still replace a part of
 * it, as value does with the font. The fixed direction keeps the texts left to right in a
 * right-to-left app.
 */
const print = { fontFamily: fonts.Mono, color: CREAM, writingDirection: 'ltr' } as const;

/**
 * Hidden overflow clips the background to the rounded corners. The automatic start margin on
 * balances keeps them at the end of the row, also after they wrap below the holder.
 */
const styles = StyleSheet.create({
  card: {
    borderRadius: 18,
    borderWidth: 1,
    borderColor: P.line,
    overflow: 'hidden',
  },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12, padding: 20 },
  brand: { ...print, fontSize: 11, letterSpacing: 2 },
  number: { ...print, alignSelf: 'flex-start', paddingHorizontal: 20, fontSize: 18, letterSpacing: 1.6 },
  // One below the other where large type leaves no room for both.
  foot: { flexWrap: 'wrap' },
  holder: { flexShrink: 1, alignItems: 'flex-start' },
  balances: { flexShrink: 1, marginStart: 'auto', alignItems: 'flex-end' },
  label: { ...print, fontSize: 10, letterSpacing: 1.2, opacity: 0.7 },
  value: { ...print, fontFamily: fonts.PoppinsSemiBold, fontSize: 15, lineHeight: 23 },
});
