/*
 * Draws a gold member card that is not available yet, under a dark veil with a coming-soon pill.
 * The current user passes through describeHolder, which fills every gap, so the card can also be
 * drawn with nobody signed in. The layers are painted in source order: gold, sheen, printed face,
 * veil. The face is the only layer in normal flow and so gives the card its height; the others are
 * positioned over that area.
 */
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { usePack } from '@/i18n/usePack';
import { Gradient } from '@/ui/Gradient';
import { Icon } from '@/ui/icons/Icon';
import { UIImage } from '@/ui/images/UIImage';
import { CardShape } from '@/ui/layout/CardShape';
import { AppLogo } from '@/ui/marks/AppLogo';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { AntonText } from '@/ui/text/AntonText';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';
import { withAlpha } from '@/ui/theme/rgb';

import { describeHolder } from './describeHolder';
import { payCardStrings } from './payCardStrings';

/**
 * The three stops of the diagonal background, from light to dark gold.
 */
const GOLD = ['#FFE27A', '#FABE00', '#E39B00'] as const;
/**
 * White that fades from 45% opacity to none, laid over the upper 55% of the card.
 */
const SHEEN = [withAlpha(P.white, 0.45), withAlpha(P.white, 0)] as const;
/**
 * The values serve only as keys for the three lines on the chip.
 */
const CHIP_STROKES = [0, 1, 2];

/** A preview of the rewards card. Its number and expiry date are decoration. */
export function CorvantaPayCard() {
  const strings = usePack(payCardStrings);
  // For a null user this yields the name CORVANTA MEMBER, the initials CM and the year 2023, with
  // no handle and no picture.
  const holder = describeHolder(useCurrentUser());

  // The card is exposed as a single image with one label, so the printed face is hidden from
  // screen readers, which would otherwise read out its decorative number. The groups of that
  // number are joined by no-break spaces and end in the holder's year, which returns in the
  // member-since line. The initials appear only without a picture, and they ignore the system's
  // font scaling because the ring around them has a fixed size.
  return (
    <View role="img" aria-label={strings.cardLabel} style={styles.card}>
      <Gradient colors={GOLD} direction="diagonal" style={StyleSheet.absoluteFill} />
      <Gradient colors={SHEEN} style={styles.sheen} />
      <View aria-hidden>
        <CardShape style={styles.face}>
          <View style={styles.row}>
            <AppLogo size={34} />
            <View style={styles.grow}>
              <AntonText size={16} maxFontSizeMultiplier={1.5} style={styles.ink}>
                CORVANTA
              </AntonText>
              <Text style={styles.small}>PAY</Text>
            </View>
            <View style={styles.end}>
              <Text style={[styles.small, styles.red]}>REWARDS</Text>
              <View style={styles.turned}>
                <Icon name="wifi" size={18} color={P.red} />
              </View>
            </View>
          </View>
          <View style={[styles.row, styles.apart]}>
            <View style={styles.chip}>
              {CHIP_STROKES.map((stroke) => (
                <View key={stroke} style={styles.stroke} />
              ))}
            </View>
            <View style={styles.ring}>
              {holder.picture ? (
                <UIImage source={{ uri: holder.picture }} style={styles.picture} />
              ) : (
                <AntonText size={22} allowFontScaling={false} style={styles.red}>
                  {holder.initials}
                </AntonText>
              )}
            </View>
          </View>
          <View>
            <Text adjustsFontSizeToFit numberOfLines={1} style={styles.number}>
              {['4977', '21', 'xx', 'xxxx', holder.year].join('\u00A0')}
            </Text>
            <Text style={styles.small}>VALID THRU 07/29</Text>
          </View>
          <View style={[styles.row, styles.apart]}>
            <View style={styles.holder}>
              <Text style={styles.name}>{holder.name}</Text>
              {holder.handle ? <Text style={[styles.small, styles.red]}>{`@${holder.handle}`}</Text> : null}
            </View>
            <View style={styles.end}>
              <Text style={styles.small}>{`MEMBER SINCE ${holder.year}`}</Text>
              <Text style={[styles.name, styles.scheme]}>VISA</Text>
            </View>
          </View>
        </CardShape>
      </View>
      <View style={styles.veil}>
        <View style={styles.pill}>
          <AntonText size={15} style={[styles.ink, styles.spaced]}>
            {strings.comingSoon}
          </AntonText>
        </View>
      </View>
    </View>
  );
}

/**
 * The card clips its children, which rounds the corners of the gradients and the veil. The ring's
 * radius of 28 is half its width of 56, which makes it a circle. The veil's bottom padding of 32
 * lifts the centred pill by 16. Styles such as red and scheme hold only what differs, so they must
 * come after small or name in a style array.
 */
const styles = StyleSheet.create({
  card: {
    borderRadius: 18,
    overflow: 'hidden',
    boxShadow: `0 6px 16px ${withAlpha(P.black, 0.2)}`,
  },
  face: { padding: 16 },
  sheen: { position: 'absolute', top: 0, start: 0, end: 0, height: '55%' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  apart: { flexWrap: 'wrap', justifyContent: 'space-between' },
  grow: { flex: 1 },
  holder: { flexShrink: 1 },
  end: { marginStart: 'auto', alignItems: 'flex-end' },
  turned: { transform: [{ rotate: '90deg' }] },
  chip: {
    width: 40,
    height: 30,
    justifyContent: 'space-evenly',
    borderRadius: 6,
    backgroundColor: withAlpha(P.black, 0.16),
  },
  stroke: { height: 1, backgroundColor: withAlpha(P.black, 0.3) },
  ring: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderWidth: 2,
    borderRadius: 28,
    borderColor: P.white,
    backgroundColor: P.white,
  },
  picture: { width: '100%', height: '100%' },
  ink: { color: P.black },
  red: { color: P.red },
  spaced: { letterSpacing: 1.5 },
  small: { fontFamily: fonts.PoppinsBold, fontSize: 9, lineHeight: 13, letterSpacing: 1.2, color: P.black },
  number: { fontFamily: fonts.Mono, fontSize: 17, lineHeight: 24, letterSpacing: 1, color: P.black },
  name: { fontFamily: fonts.PoppinsBold, fontSize: 14, lineHeight: 20, color: P.black },
  scheme: { fontSize: 18, fontStyle: 'italic' },
  veil: {
    position: 'absolute',
    inset: 0,
    paddingBottom: 32,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: withAlpha(P.black, 0.3),
  },
  pill: { paddingHorizontal: 18, paddingVertical: 6, borderRadius: 999, backgroundColor: P.white },
});
