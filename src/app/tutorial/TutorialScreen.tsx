/*
 * Walks a newcomer through two or three steps, each a picture above a card with a title and text.
 * The market step appears only while its feature is on. Component state holds how far the member
 * has come, and the step shown is worked out from it on each render. Finishing and skipping both
 * go through `leaveTutorial`, which differs only in the events it tracks.
 */
import { useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { track } from '@/config/analytics/track';
import { useTrackView } from '@/config/analytics/useTrackView';
import { useFeature } from '@/config/appConfigStore';
import { setTutorialDisabled } from '@/core/storage/preferences';
import { useStrings } from '@/i18n/useStrings';
import { enterApp } from '@/navigation/resets';
import { BrandPrimaryButton } from '@/ui/buttons/BrandPrimaryButton';
import { Pressable, ScrollView, StatusBar, StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';
import { t } from '@/ui/theme/t';

import { TutorialPicture } from './TutorialPicture';

/**
 * `as const` keeps the strings literal, so `title` and `text` can index the translated strings and
 * the icons fit the picture's tuple type.
 */
const SOCIAL = {
  title: 'tutorialTitle_i',
  text: 'tutorialDescription_i',
  icons: ['users', 'heart', 'video', 'message-circle'],
} as const;
const MARKET = {
  title: 'tutorialTitle_ii',
  text: 'tutorialDescription_ii',
  icons: ['shopping-bag', 'tag', 'truck', 'star'],
} as const;
const MONEY = {
  title: 'tutorialTitle_iii',
  text: 'tutorialDescription_iii',
  icons: ['credit-card', 'send', 'shield', 'gift'],
} as const;

/**
 * Used twice: the card is pulled up by this much over the picture, and the picture pads its bottom
 * by the same amount, so its artwork is centred in the part that stays visible.
 */
const CARD_OVERLAP = 24;

/**
 * The order counts: the app is entered only once the preference that turns the tutorial off has
 * been written.
 */
async function leaveTutorial(...events: string[]) {
  events.forEach((event) => track(event));
  await setTutorialDisabled();
  enterApp();
}

export function TutorialScreen() {
  const strings = useStrings();
  const insets = useSafeAreaInsets();
  const steps = useFeature('zibboTab') ? [SOCIAL, MARKET, MONEY] : [SOCIAL, MONEY];
  // Zero-based, and it can exceed the current list, so read `index` rather than this when choosing
  // a step.
  const [reached, setReached] = useState(0);
  useTrackView('TUTORIAL_SCREEN_INIT');

  // The flag can shorten the list while the tour is open.
  const index = Math.min(reached, steps.length - 1);
  // With `reached` at 2, a list that shrinks from three steps to two gives index 1, which is still
  // `MONEY`. The fallback satisfies the type of an indexed read; the clamped index stays within
  // the list.
  const step = steps[index] ?? MONEY;
  // Computed from the current list, so the button turns to its confirm form at once if the list
  // shrinks to end at this step.
  const isLast = index === steps.length - 1;

  return (
    <View style={styles.screen}>
      <StatusBar barStyle="light-content" />
      <View style={[styles.picture, { paddingTop: insets.top }]}>
        <TutorialPicture icons={step.icons} />
      </View>
      <View style={[styles.card, { paddingBottom: insets.bottom + 12 }]}>
        <View style={styles.tagRow}>
          <Text style={styles.tag}>{strings.tourTag}</Text>
          <Text style={styles.counter}>{`${index + 1} / ${steps.length}`}</Text>
        </View>
        <ScrollView style={styles.page} contentContainerStyle={styles.words}>
          <Text role="heading" style={styles.title}>
            {strings[step.title]}
          </Text>
          <Text style={styles.text}>{strings[step.text]}</Text>
        </ScrollView>
        <BrandPrimaryButton
          title={isLast ? strings.confirm : strings.next}
          onPress={() =>
            isLast
              ? void leaveTutorial('TUTORIAL_COMPLETED', 'TUTORIAL_NAVIGATE_TO_HOME')
              : setReached(index + 1)
          }
        />
        <Pressable
          role="button"
          onPress={() => void leaveTutorial('TUTORIAL_SKIP_BUTTON_CLICKED')}
          style={styles.skipRow}
        >
          <Text style={styles.text}>
            {strings.tourNotNow}
            <Text style={styles.skip}>{strings.tourSkip}</Text>
          </Text>
        </Pressable>
      </View>
    </View>
  );
}

/**
 * The card's `flex: 1` takes the height the picture leaves. `writingDirection: 'ltr'` on the
 * counter keeps "1 / 3" in that order in right-to-left languages.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: t.brand.red },
  picture: { height: '40%', paddingBottom: CARD_OVERLAP, alignItems: 'center', justifyContent: 'center' },
  card: {
    flex: 1,
    marginTop: -CARD_OVERLAP,
    padding: 24,
    gap: 8,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: t.brand.cream,
  },
  tagRow: { flexDirection: 'row', justifyContent: 'space-between' },
  tag: { ...t.brandType.tag, color: P.redText },
  counter: { ...t.brandType.tag, writingDirection: 'ltr', color: t.brand.inkSoft },
  page: { flex: 1 },
  words: { flexGrow: 1, justifyContent: 'center', gap: 14 },
  title: { ...t.brandType.h2, fontSize: 32, lineHeight: t.antonLineHeight.s32, color: t.brand.ink },
  text: { ...t.brandType.body, lineHeight: 22, color: t.brand.inkSoft },
  skipRow: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  skip: {
    fontFamily: t.brandFonts.display,
    textTransform: 'uppercase',
    letterSpacing: 0.6,
    color: P.redText,
  },
});
