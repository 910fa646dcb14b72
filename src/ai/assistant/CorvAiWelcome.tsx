/*
 * Fills an empty chat with a greeting and questions to tap. `useSuggestions` picks them by what
 * the app has switched on, and a tap hands the very text of the row to `onAsk`, so the assistant
 * is asked what the member read, in the same language. Nothing is stored here.
 */
import { CorvAiIcon } from '@/ai/embed/CorvAiIcon';
import { useFeature } from '@/config/appConfigStore';
import { isCryptoRewardsEnabled } from '@/config/buildSwitches';
import { usePack } from '@/i18n/usePack';
import { Touchable } from '@/ui/buttons/Touchable';
import { Gradient } from '@/ui/Gradient';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { GradientText, ZWIP_GRADIENT } from '@/ui/text/GradientText';
import { Typography } from '@/ui/text/Typography';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { corvAiStrings } from './corvAiStrings';

/**
 * There are six candidates. With both the market and the wallet on, the last one is cut; with
 * either off, the rest fit.
 */
const MAX_SUGGESTIONS = 5;

/**
 * The order is the priority, since the cut falls on the end. Entries that are switched off become
 * `false` and are filtered out before the cut, so they take no place from the others.
 */
function useSuggestions() {
  const strings = usePack(corvAiStrings);
  const hasMarket = useFeature('zibboTab');
  return [
    hasMarket && strings.caiSuggestSell,
    isCryptoRewardsEnabled() && strings.caiSuggestWallet,
    strings.caiSuggestInvite,
    strings.caiSuggestPassword,
    strings.caiSuggestPrivate,
    strings.caiSuggestMeet,
  ]
    .filter((text) => text !== false)
    .slice(0, MAX_SUGGESTIONS);
}

/** What an empty chat shows: who answers here, and questions to begin with. */
export function CorvAiWelcome({ onAsk }: { onAsk: (question: string) => void }) {
  // `useSuggestions` is called inside the JSX but on each render, as hooks require; it must not
  // move into a condition. The texts serve as keys, so no two suggestions may read the same in a
  // language.
  const strings = usePack(corvAiStrings);
  return (
    <View style={styles.welcome}>
      <Gradient colors={ZWIP_GRADIENT} direction="diagonal" style={styles.ring}>
        <View style={styles.disc}>
          <CorvAiIcon size={42} />
        </View>
      </Gradient>
      <GradientText style={styles.hello}>{strings.caiHello}</GradientText>
      <Typography center color="mute">
        {strings.caiIntro}
      </Typography>
      <View style={styles.suggestions}>
        {useSuggestions().map((text) => (
          <Touchable
            key={text}
            accessibilityLabel={text}
            onPress={() => onAsk(text)}
            style={styles.suggestion}
          >
            <View style={styles.dot}>
              <Icon name="message-circle" size={15} color={P.white} />
            </View>
            <Typography style={styles.text}>{text}</Typography>
            <Icon name="chevron-right" size={18} color={P.mute} />
          </Touchable>
        ))}
      </View>
    </View>
  );
}

/**
 * The ring is what the gradient shows around the disc: 84 less 74 leaves 5 on each side. Both
 * radii are half the width, so changing a size means changing its radius too.
 */
const styles = StyleSheet.create({
  welcome: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 12 },
  ring: { width: 84, height: 84, alignItems: 'center', justifyContent: 'center', borderRadius: 42 },
  disc: {
    width: 74,
    height: 74,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 37,
    backgroundColor: P.bg,
  },
  hello: { fontFamily: fonts.Anton, fontSize: 28, lineHeight: 40, textTransform: 'uppercase' },
  suggestions: { alignSelf: 'stretch', gap: 8, marginTop: 8 },
  suggestion: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderRadius: 16,
    borderWidth: 1,
    borderColor: P.line,
    backgroundColor: P.surface,
  },
  dot: {
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: '#1A73E8',
  },
  text: { flex: 1 },
});
