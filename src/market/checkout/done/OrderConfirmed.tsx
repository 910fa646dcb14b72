/*
 * Confirms an order with a heading, a short text and one button that leads to screens.zibbo.
 * Unlike OrderComplete it reads no route parameters, so it can name neither an amount nor next
 * steps, and its words come from the translated checkout strings.
 */
import { usePack } from '@/i18n/usePack';
import { checkoutStrings } from '@/market/checkout/checkoutStrings';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { cs } from '@/ui/checkout/cs';
import { CustomButton } from '@/ui/older/CustomButton';
import { NormalText } from '@/ui/older/NormalText';
import { TitleText } from '@/ui/older/TitleText';
import { StyleSheet, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

export function OrderConfirmed() {
  const strings = usePack(checkoutStrings);
  return (
    <View style={[cs.screen, styles.column]}>
      <TitleText role="heading" style={styles.title}>
        {strings.orderConfirmed}
      </TitleText>
      <NormalText numberOfLines={0} style={styles.description}>
        {strings.orderConfirmedDesc}
      </NormalText>
      <CustomButton
        isLinearGradiant
        title={strings.continueShopping}
        titleStyle={styles.label}
        style={styles.button}
        onPress={() => navigate(screens.zibbo)}
      />
    </View>
  );
}

/**
 * The button is 190 wide with an automatic height of at least 50, so a long translated label can
 * wrap and push it taller where a fixed height would cut it off.
 */
const styles = StyleSheet.create({
  column: { alignItems: 'center', justifyContent: 'center', gap: 16 },
  title: { fontFamily: fonts.PoppinsMedium, fontSize: 18 },
  description: { marginHorizontal: 16, fontSize: 16, textAlign: 'center' },
  button: { width: 190, height: 'auto', minHeight: 50, paddingVertical: 8 },
  label: { fontSize: 16, color: P.onRed },
});
