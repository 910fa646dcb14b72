/*
 * Tells the buyer that a refund request has been sent and offers two ways on: writing to the
 * seller or opening the list of refunds. The order and the question whether anything has to be
 * sent back arrive as route parameters, so nothing is loaded here.
 */
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { usePack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import { BottomBar } from '@/market/checkout/BottomBar';
import { useContactSeller } from '@/market/orders/list/useContactSeller';
import { activeLine } from '@/market/orders/orderRules';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { BigButton } from '@/ui/buttons/BigButton';
import { cs } from '@/ui/checkout/cs';
import { Icon } from '@/ui/icons/Icon';
import { ScrollView, StyleSheet, Text, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { brand } from '@/ui/theme/brand';
import { P } from '@/ui/theme/P';

import { refundStrings } from './refundStrings';

export function RefundConfirmed() {
  // nothingBack merely picks between the two closing texts; mainData serves the contact with the
  // seller.
  const { mainData, nothingBack } = useRouteParams(screens.refundConfirm);
  const strings = usePack(refundStrings);
  // Added to the padding of 30, so an inset of 44 puts the content 74 from the top. It stands last
  // in the style array and so wins over the shared padding.
  const { top } = useSafeAreaInsets();
  const contactSeller = useContactSeller();
  // The order's active line is worked out at the press and not while drawing. busy affects the
  // contact button alone, so the way to the refunds stays open meanwhile.
  const { submit: contact, busy } = useSubmit(() => contactSeller(activeLine(mainData)));

  return (
    <View style={cs.screen}>
      <ScrollView contentContainerStyle={[cs.pad, styles.content, { paddingTop: top + 30 }]}>
        <View style={[brand.iconTile, styles.tile]}>
          <Icon name="rotate-ccw" size={46} color={P.onYellow} />
        </View>
        <Text style={brand.eyebrow}>{strings.requestEyebrow}</Text>
        <Typography role="heading" variant="display">
          {strings.sentTitle}
        </Typography>
        <Typography center>{nothingBack ? strings.sentTextNothingBack : strings.sentText}</Typography>
      </ScrollView>
      <BottomBar>
        <BigButton title={strings.contactSeller} icon="message-circle" loading={busy} onPress={contact} />
        <BigButton
          title={strings.myRefunds}
          color={P.surface}
          textColor={P.ink}
          onPress={() => navigate(screens.refundedProducts)}
        />
      </BottomBar>
    </View>
  );
}

/**
 * flexGrow lets short content fill the height and sit in the middle, while longer content can
 * still scroll.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 8, paddingBottom: 24 },
  tile: { width: 96, height: 96, borderRadius: 24, marginBottom: 12 },
});
