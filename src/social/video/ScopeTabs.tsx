/*
 * Draws the two tabs that switch the feed's scope, with the chosen one at full strength and
 * underlined. It holds no state: the parent passes the value and hears of each press through
 * onChange, even a press on the tab that is already chosen.
 */
import { usePack } from '@/i18n/usePack';
import { videoStrings } from '@/media/video/videoStrings';
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import type { FeedScope } from './fetchVideoPage';
import { overVideo } from './overVideo';

/**
 * The literal types of as const let scope pass as a FeedScope and label index the strings.
 */
const TABS = [
  { scope: 'for-you', label: 'forYou' },
  { scope: 'following', label: 'following' },
] as const;

export function ScopeTabs({ value, onChange }: { value: FeedScope; onChange: (scope: FeedScope) => void }) {
  const strings = usePack(videoStrings);
  return (
    <View role="tablist" style={styles.tabs}>
      {TABS.map(({ scope, label }) => (
        <Touchable
          key={scope}
          role="tab"
          aria-selected={scope === value}
          onPress={() => onChange(scope)}
          style={styles.tab}
        >
          <Text style={[overVideo.ink, styles.label, scope !== value && styles.resting]}>
            {strings[label]}
          </Text>
          {scope === value && <View style={styles.mark} />}
        </Touchable>
      ))}
    </View>
  );
}

/**
 * The mark is placed absolutely, so a label stays put when its tab gains or loses it.
 */
const styles = StyleSheet.create({
  tabs: { flexDirection: 'row' },
  tab: { height: 44, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 10 },
  label: { fontFamily: fonts.PoppinsSemiBold, fontSize: 16 },
  resting: { opacity: 0.7 },
  mark: { position: 'absolute', bottom: 4, width: 24, height: 3, borderRadius: 2, backgroundColor: P.yellow },
});
