/*
 * Lays out the animated landing screen: a live bar, a scrolling hero with logo and invitation, and
 * a card of actions at the bottom. The window height picks one of two spacing sets, and the
 * safe-area insets pad the bar and the card. landingMotion supplies the three entrance animations,
 * which are left out when the system asks for reduced motion.
 */
import { useWindowDimensions } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useTrackView } from '@/config/analytics/useTrackView';
import { cryptoWord } from '@/config/buildSwitches';
import { AppLogo } from '@/ui/marks/AppLogo';
import { AnimatedView, ScrollView, StatusBar, StyleSheet, Text, View } from '@/ui/primitives';
import { COMPACT_BELOW_HEIGHT } from '@/ui/screen/AuthScaffold';
import { P } from '@/ui/theme/P';
import { t } from '@/ui/theme/t';

import { InviteCard } from './InviteCard';
import { landingMotion } from './landingMotion';
import { WelcomeActions } from './WelcomeActions';

/**
 * Same keys as REGULAR, so either can be used without further checks. Here the content starts at
 * the top instead of being centred.
 */
const COMPACT = {
  logoSize: 150,
  aboveHero: 8,
  aboveLogo: 16,
  aboveInvite: 12,
  justifyContent: 'flex-start',
} as const;
const REGULAR = {
  logoSize: 180,
  aboveHero: 20,
  aboveLogo: 28,
  aboveInvite: 18,
  justifyContent: 'center',
} as const;

/**
 * Rounds the card, pulls it up over the hero, and is added to the hero's bottom padding: 24 + 32 =
 * 56, of which the card covers 32, so 24 stay clear at the end of the scroll.
 */
const CARD_RADIUS = 32;

export function AnimatedWelcome() {
  const insets = useSafeAreaInsets();
  // A window exactly at the limit gets REGULAR. The hook follows size changes, so a rotation can
  // switch the set.
  const layout = useWindowDimensions().height < COMPACT_BELOW_HEIGHT ? COMPACT : REGULAR;
  // When true, the style arrays below receive false, which React Native ignores, and everything
  // stands in its final place from the start.
  const isStill = useReducedMotion();
  useTrackView('ANIMATED_WELCOME_INIT');

  return (
    <View style={styles.screen}>
      <StatusBar barStyle="light-content" />
      <View style={[styles.liveBar, { paddingTop: insets.top + 10 }]}>
        <View style={styles.dot} />
        <Text style={styles.live}>
          {cryptoWord('CORVANTA · LIVE · SAME TERMS FOR EVERYONE', 'CORVANTA · LIVE')}
        </Text>
      </View>
      <ScrollView
        bounces={false}
        contentContainerStyle={[
          styles.hero,
          { paddingTop: layout.aboveHero, justifyContent: layout.justifyContent },
        ]}
      >
        <AnimatedView style={[styles.logo, { marginTop: layout.aboveLogo }, !isStill && landingMotion.logo]}>
          <AppLogo size={layout.logoSize} />
        </AnimatedView>
        <AnimatedView style={[{ gap: layout.aboveInvite }, !isStill && landingMotion.invitation]}>
          <Text style={styles.tag}>WELCOME</Text>
          <InviteCard />
        </AnimatedView>
      </ScrollView>
      <AnimatedView
        style={[styles.card, { paddingBottom: insets.bottom + 20 }, !isStill && landingMotion.card]}
      >
        <WelcomeActions />
      </AnimatedView>
    </View>
  );
}

/**
 * The hero's flexGrow stretches short content to the full scroll area, without which centring
 * would have no spare room to work with.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: t.brand.red },
  liveBar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingBottom: 10,
    backgroundColor: 'rgba(0,0,0,0.45)',
  },
  dot: { width: 7, height: 7, borderRadius: 4, backgroundColor: t.brand.yellow },
  live: { ...t.brandType.tag, color: t.brand.yellow },
  hero: { flexGrow: 1, paddingHorizontal: 24, paddingBottom: 24 + CARD_RADIUS },
  logo: { alignSelf: 'center' },
  tag: { ...t.brandType.tag, marginTop: 16, letterSpacing: 4, color: P.white, textAlign: 'center' },
  // In a short window the hero scrolls on beneath the card's corners.
  card: {
    marginTop: -CARD_RADIUS,
    paddingTop: 26,
    paddingHorizontal: 24,
    borderTopLeftRadius: CARD_RADIUS,
    borderTopRightRadius: CARD_RADIUS,
    backgroundColor: t.brand.cream,
  },
});
