/*
 * Shows the amount and the terms of a payment intent before the native card sheet may open. The
 * intent already exists on the server by then, but the payment is stored on the device only after
 * the buyer confirms. Confirming leads through closeThen to onConfirm, while cancelling takes the
 * plain close and ends in onClose.
 */
import { formatFiat } from '@/core/format/money/fiat';
import { openWebUrl } from '@/core/openWebUrl';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { BigButton } from '@/ui/buttons/BigButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { Sheet } from '@/ui/overlays/Sheet';
import { useMountedSheet } from '@/ui/overlays/useMountedSheet';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { cardPayStrings } from './cardPayStrings';
import type { PaymentIntent } from './PaymentIntent';

interface Props {
  intent: PaymentIntent;
  /**
   * In useStripePay this clears the pending intent and goes on to the native sheet with it.
   */
  onConfirm: () => void;
  /**
   * Drops the pending intent, so the buyer has to tap the pay row again, which creates another.
   */
  onClose: () => void;
}

export function StripeTermsSheet({
  intent: { amountEur, termsText, termsLinks, termsUrl },
  onConfirm,
  onClose,
}: Props) {
  const strings = usePack(cardPayStrings);
  const { cancel } = useStrings();
  const sheet = useMountedSheet(onClose);
  // Serves as the title and as the button's label, so both name the same amount.
  const payLabel = fill(strings.spAmount, { amount: formatFiat(amountEur, 'EUR') });
  // The single termsUrl counts only when the list is empty, and then gets a general label. With
  // two entries in termsLinks and a termsUrl, two links appear and not three. Each url is also the
  // React key of its link, so the urls have to differ.
  const links =
    termsLinks.length === 0 && termsUrl ? [{ label: strings.spTermsLink, url: termsUrl }] : termsLinks;

  return (
    <Sheet {...sheet.props} eyebrow={strings.spEyebrow} title={payLabel}>
      <View style={styles.content}>
        {termsText && <Typography>{termsText}</Typography>}
        {links.map(({ label, url }) => (
          <TextButton
            key={url}
            role="link"
            underlined
            title={label}
            onPress={() => void openWebUrl(url)}
            style={styles.link}
          />
        ))}
        <BigButton title={payLabel} icon="credit-card" onPress={() => sheet.closeThen(onConfirm)} />
        <TextButton underlined title={cancel} color={P.mute} onPress={sheet.close} style={styles.cancel} />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  content: { gap: 6 },
  link: { alignSelf: 'flex-start' },
  cancel: { alignSelf: 'center' },
});
