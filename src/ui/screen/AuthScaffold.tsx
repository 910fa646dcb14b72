/*
 * Lays out a scrolling page in two parts: a red hero with the back button, logo and headings, and
 * a cream card whose `Form` receives `sending`. The window size picks the logo and headline sizes,
 * and the safe-area insets pad the hero at the top and the card at the bottom. The back button
 * stands outside the `Form`, so closing the fields during a send does not reach it. `headline` is
 * used twice: as the heading, and as the name by which `Form` tells of an answer the member did
 * not see.
 */
import type { ReactNode } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { goBack } from '@/navigation/navigate';
import { AppLogo } from '@/ui/marks/AppLogo';
import { StatusBar, StyleSheet, Text, View } from '@/ui/primitives';
import { AntonText } from '@/ui/text/AntonText';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';
import { t } from '@/ui/theme/t';

import { BrandBackButton } from './BrandBackButton';
import { Form, type FormSending } from './Form';
import { FormScrollView } from './FormScrollView';

/**
 * Exclusive: a window 844 points high is compact and gets the 92-point logo with margins of 8,
 * while one of exactly 950 gets 128 and 16.
 */
export const COMPACT_BELOW_HEIGHT = 950;
const NARROW_BELOW_WIDTH = 360;

interface Props {
  tag?: string;
  headline?: string;
  subhead?: string;
  children?: ReactNode;
  showBack?: boolean;
  showMark?: boolean;
  onBackPress?: () => void;
  /** As a `BrandScreen` takes it. */
  sending?: FormSending;
}

/** The frame of the sign-in screens: a red hero over a card that holds the form. */
export function AuthScaffold({
  tag,
  headline,
  subhead,
  children,
  showBack = true,
  showMark = true,
  onBackPress = goBack,
  sending,
}: Props) {
  // The insets go into the padding of the hero and the card, not around the page, so that their
  // colours run on under the system bars.
  const insets = useSafeAreaInsets();
  const { width, height } = useWindowDimensions();
  const isCompact = height < COMPACT_BELOW_HEIGHT;

  // An empty `tag`, `headline` or `subhead` counts as missing and leaves no gap.
  return (
    <View style={styles.screen}>
      <StatusBar barStyle="light-content" />
      <FormScrollView bounces={false} contentContainerStyle={styles.content}>
        <View style={[styles.hero, { paddingTop: insets.top + 12 }]}>
          {showBack && <BrandBackButton color={P.white} onPress={onBackPress} style={styles.back} />}
          {showMark && (
            <View style={[styles.mark, { marginVertical: isCompact ? 8 : 16 }]}>
              <AppLogo size={isCompact ? 92 : 128} />
            </View>
          )}
          {tag ? <Text style={styles.tag}>{tag}</Text> : null}
          {headline ? (
            <AntonText
              role="heading"
              size={width < NARROW_BELOW_WIDTH ? 36 : 44}
              style={[styles.onHero, styles.headline]}
            >
              {headline}
            </AntonText>
          ) : null}
          {subhead ? <Text style={styles.subhead}>{subhead}</Text> : null}
        </View>
        <View style={[styles.card, { paddingBottom: insets.bottom + 24 }]}>
          <Form sending={sending} title={headline}>
            {children}
          </Form>
        </View>
      </FormScrollView>
    </View>
  );
}

/**
 * `content` and `card` both need `flexGrow`: together they stretch the card to the bottom when the
 * form is short. The red of `screen` shows behind the card's rounded corners.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: t.brand.red },
  content: { flexGrow: 1 },
  hero: { paddingHorizontal: 24, paddingBottom: 24 },
  back: { alignSelf: 'flex-start', marginBottom: 4 },
  mark: { alignSelf: 'center' },
  onHero: { color: P.white },
  tag: {
    ...t.brandType.tag,
    letterSpacing: 1.8,
    alignSelf: 'center',
    marginTop: 6,
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderRadius: t.radius.pill,
    backgroundColor: P.yellow,
    color: P.onYellow,
    textAlign: 'center',
  },
  headline: { marginTop: 4, letterSpacing: -0.4, textAlign: 'center', textTransform: 'uppercase' },
  subhead: {
    marginTop: 12,
    paddingHorizontal: 12,
    fontFamily: fonts.InterRegular,
    fontSize: 14,
    lineHeight: 20,
    color: P.white,
    textAlign: 'center',
  },
  card: {
    flexGrow: 1,
    minHeight: 320,
    paddingHorizontal: 24,
    paddingTop: 28,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: t.brand.cream,
  },
});
