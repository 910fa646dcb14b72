/*
 * A bottom sheet that explains the wait for a new store: a text with the store's name, three steps
 * from created to selling, and buttons to leave. Whether it is open is up to the caller, whose
 * `visible`, `onClose` and `onHidden` go straight to `Sheet`. Two parts depend on the props: the
 * button to the stores and the note about the draft.
 */
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { sb } from '@/seller/kit/sb';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { pair } from '@/ui/buttons/pair';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { productFormTexts } from './productFormTexts';

/**
 * In the order in which they happen; the last must be the one still to come, since the list below
 * mutes it by position. Icons double as React keys, so no two steps may share one.
 */
const STEPS: {
  icon: IconName;
  /**
   * Limited to these keys so that `texts[text]` is checked by the compiler. A new step needs its
   * key here and its text in the pack.
   */
  text: 'stepCreated' | 'stepReview' | 'stepProducts';
  fill: string;
  ink: string;
}[] = [
  { icon: 'check', text: 'stepCreated', fill: P.yellow, ink: P.onYellow },
  { icon: 'clock', text: 'stepReview', fill: P.red, ink: P.onRed },
  { icon: 'package', text: 'stepProducts', fill: P.surfaceAlt, ink: P.mute },
];

interface Props {
  visible: boolean;
  storeName?: string;
  /** The form behind it stays as it is until then. */
  keepsDraft?: boolean;
  onClose: () => void;
  onHidden?: () => void;
  /**
   * Without it the button to the stores is left out, and only the one that closes the sheet
   * remains.
   */
  onOpenStores?: () => void;
}

/** Explains why nothing can be sold yet in a new store. */
export function StorePendingSheet({ storeName, keepsDraft, onOpenStores, ...sheet }: Props) {
  const texts = usePack(productFormTexts);
  return (
    <Sheet
      {...sheet}
      eyebrow={texts.pendingEyebrow}
      title={texts.pendingTitle}
      leading={<Icon name="shield" size={28} color={P.accent} />}
      contentStyle={styles.content}
      footer={
        <View style={pair.row}>
          {onOpenStores && (
            <BrandButton
              variant="secondary"
              title={texts.myStores}
              onPress={onOpenStores}
              style={pair.half}
            />
          )}
          <BrandButton title={texts.gotIt} onPress={sheet.onClose} style={pair.half} />
        </View>
      }
    >
      <Text style={sb.body}>
        {fill(texts.pendingText, { store: storeName ? `"${storeName}"` : texts.yourStore })}
      </Text>
      <View style={styles.steps}>
        {STEPS.map(({ icon, text, fill: tile, ink }, index) => (
          <View key={icon} style={[styles.step, index < STEPS.length - 1 && styles.ruled]}>
            <View style={[styles.tile, { backgroundColor: tile }]}>
              <Icon name={icon} size={18} color={ink} />
            </View>
            <Text style={[sb.title, index === STEPS.length - 1 && styles.toCome]}>{texts[text]}</Text>
          </View>
        ))}
      </View>
      {keepsDraft && <Text style={[sb.mono, styles.toCome]}>{texts.pendingNote}</Text>}
    </Sheet>
  );
}

/**
 * `ruled` draws the line below a step. With three steps it goes to the first two, so none is left
 * hanging under the last.
 */
const styles = StyleSheet.create({
  content: { gap: 14 },
  steps: { paddingHorizontal: 14, borderRadius: 16, backgroundColor: P.surface },
  step: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 },
  ruled: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: P.line },
  tile: { width: 34, height: 34, alignItems: 'center', justifyContent: 'center', borderRadius: 10 },
  toCome: { color: P.mute },
});
