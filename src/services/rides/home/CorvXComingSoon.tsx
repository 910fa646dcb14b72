/*
 * Lays out a scrolling page from fixed content: a card with the drawing and the headline, a card
 * for each entry of `POINTS`, and a button to the driver's home. It loads nothing itself. Texts
 * come from the `corvXStrings` pack, and the caller's bottom inset is the one thing passed in.
 */
import { usePack } from '@/i18n/usePack';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { corvXStrings } from '@/services/rides/corvXStrings';
import { BigButton } from '@/ui/buttons/BigButton';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { Icon } from '@/ui/icons/Icon';
import { EyebrowPill } from '@/ui/marks/EyebrowPill';
import { ScrollView, StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { CorvXArt } from './CorvXArt';

/**
 * Icon names, each with a key of `corvXStrings`. `as const` keeps the keys literal, so that
 * `strings[text]` is checked against the pack. The text key is also the card's React key, so it
 * must not occur twice.
 */
const POINTS = [
  ['shield', 'xP1'],
  ['map-pin', 'xP2'],
  ['credit-card', 'xP3'],
] as const;

/** In place of the rides while they are off. */
export function CorvXComingSoon({ bottomInset = 0 }: { bottomInset?: number }) {
  const strings = usePack(corvXStrings);
  // `paddingBottom` wins over the general `padding: 16` at the bottom edge only. An inset of 34
  // gives 74, and without an inset 40 remain below the button.
  return (
    <ScrollView contentContainerStyle={[styles.content, { paddingBottom: bottomInset + 40 }]}>
      <FramedCard style={styles.card}>
        <View style={styles.art}>
          <CorvXArt />
        </View>
        <EyebrowPill label={strings.xComing} />
        <Typography role="heading" variant="display">
          CorvX
        </Typography>
        <Typography variant="heading">{strings.xHeadline}</Typography>
        <Typography>{strings.xText}</Typography>
      </FramedCard>
      {POINTS.map(([icon, text]) => (
        <FramedCard key={text} style={styles.point}>
          <View style={styles.tile}>
            <Icon name={icon} size={20} color={P.onYellow} />
          </View>
          <Typography variant="strong" style={styles.text}>
            {strings[text]}
          </Typography>
        </FramedCard>
      ))}
      <BigButton
        icon="navigation"
        title={strings.becomeDriver}
        onPress={() => navigate(screens.driverHome)}
      />
    </ScrollView>
  );
}

/**
 * `overflow: 'hidden'` clips the drawing to the rounded corners of `art`. `flex: 1` lets a long
 * text wrap beside its tile instead of running out of the row.
 */
const styles = StyleSheet.create({
  content: { gap: 12, padding: 16 },
  card: { gap: 8 },
  art: { marginBottom: 4, borderRadius: 12, overflow: 'hidden', backgroundColor: P.surfaceAlt },
  point: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  tile: {
    width: 40,
    height: 40,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: P.yellow,
  },
  text: { flex: 1 },
});
