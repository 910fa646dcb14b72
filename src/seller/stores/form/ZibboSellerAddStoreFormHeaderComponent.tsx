/*
 * Draws the top of a form: a row with the back button at one side and the actions at the other,
 * and the title below. It keeps no state of its own; the parent says through `busy` when a save is
 * running and gets each press through a callback.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { sellerStrings } from '@/seller/kit/sellerStrings';
import { IconButton } from '@/ui/buttons/IconButton';
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from '@/ui/primitives';
import { GradientText } from '@/ui/text/GradientText';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

interface Props {
  headerTitleText: string;
  /**
   * Also the button's accessibility label, so it is still announced during a save. Its text then
   * turns transparent instead of being removed, which keeps the button's width while the spinner
   * lies over it.
   */
  saveLabelText: string;
  /** It is being saved. Back stays open. */
  busy?: boolean;
  /**
   * Applied after the header's own style but before the background, so it can change the padding,
   * for example, but not the background colour.
   */
  modifier?: StyleProp<ViewStyle>;
  onNavigateBack: () => void;
  /**
   * Not called while `busy` is set. The button can still be pressed then, but the press does
   * nothing, so a second tap starts no second save from here.
   */
  onSaveForm: () => void;
  /**
   * The preview button appears only when this is given.
   */
  onPreview?: () => void;
}

/** The header of the seller's forms. Place it under the safe area's top. */
export function ZibboSellerAddStoreFormHeaderComponent({
  headerTitleText,
  saveLabelText,
  busy,
  modifier,
  onNavigateBack,
  onSaveForm,
  onPreview,
}: Props) {
  const strings = useStrings();
  const seller = usePack(sellerStrings);
  return (
    <View style={[styles.header, modifier, styles.ground]}>
      <View style={styles.row}>
        <IconButton icon="chevron-left" label={strings.back} hitSlop={8} onPress={() => onNavigateBack()} />
        <View style={styles.actions}>
          {onPreview && <IconButton icon="eye" label={seller.preview} onPress={() => onPreview()} />}
          <Pressable
            accessibilityLabel={saveLabelText}
            aria-busy={busy}
            onPress={() => busy || onSaveForm()}
            style={({ pressed }) => [styles.save, pressed && styles.savePressed]}
          >
            <Text style={[styles.saveLabel, busy && styles.hidden]}>{saveLabelText}</Text>
            {busy && <ActivityIndicator aria-hidden color={P.white} style={styles.spinner} />}
          </Pressable>
        </View>
      </View>
      <GradientText role="heading" numberOfLines={2} style={styles.title}>
        {headerTitleText}
      </GradientText>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { alignItems: 'flex-start', paddingHorizontal: 16, paddingBottom: 12 },
  ground: { backgroundColor: P.bg },
  row: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 52,
  },
  actions: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  save: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 20,
    borderRadius: 999,
    backgroundColor: '#1A73E8',
  },
  savePressed: { backgroundColor: '#1557B0' },
  saveLabel: {
    fontFamily: fonts.Mono,
    fontSize: 12,
    letterSpacing: 1.2,
    textTransform: 'uppercase',
    color: P.white,
  },
  hidden: { opacity: 0 },
  spinner: { position: 'absolute', alignSelf: 'center' },
  title: { fontFamily: fonts.Anton, fontSize: 30, lineHeight: 40, textTransform: 'uppercase' },
});
