/*
 * Shows how complete the store is, as a percentage, a bar and one mark per checked item.
 * Everything is read from the readiness it is given, and nothing is computed or changed here.
 */
import { ui } from '@/ai/kit/ui';
import type { StoreReadiness } from '@/ai/shop/client/AiStoreDraft';
import { zibboAiEditorStrings } from '@/ai/shop/zibboAiEditorStrings';
import { usePack } from '@/i18n/usePack';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { ProgressBar } from '@/ui/states/ProgressBar';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

/**
 * Each item's key is looked up in the string pack with the prefix rd_, so a new kind of item needs
 * a string of that name as well.
 */
export function Readiness({ readiness }: { readiness: StoreReadiness | undefined }) {
  const strings = usePack(zibboAiEditorStrings);
  // Without a readiness the card still shows, with 0% and no items. The bar never goes below 3
  // percent, so at a score of 0 a sliver is visible while the number says 0%.
  const { score = 0, items = [] } = readiness ?? {};
  return (
    <View style={ui.card}>
      <View style={styles.line}>
        <Text style={ui.eyebrow}>{strings.readiness}</Text>
        <Text style={styles.score}>{`${score}%`}</Text>
      </View>
      <ProgressBar
        progress={Math.max(3, score) / 100}
        label={strings.readiness}
        color={P.yellow}
        style={styles.bar}
      />
      <View style={ui.row}>
        {items.map(({ key, ok }) => (
          <View key={key} style={[ui.counter, ok && ui.chipOn]}>
            <Icon name={ok ? 'check' : 'circle'} size={12} color={ok ? P.onYellow : P.mute} />
            <Text style={[ui.counterText, ok && { color: P.onYellow }]}>{strings[`rd_${key}`]}</Text>
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  score: { fontFamily: fonts.Anton, fontSize: 30, lineHeight: 42, color: P.ink },
  bar: { height: 10, borderRadius: 5 },
});
