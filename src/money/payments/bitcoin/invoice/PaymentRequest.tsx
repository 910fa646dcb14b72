/*
 * Shows what a member needs to pay an open invoice: a QR code, the time left, the details to copy
 * and a button that opens a wallet app. The parent passes the seconds and removes the whole block
 * when they reach 0, so nothing here checks for expiry. The two networks differ in the details:
 * on-chain has an amount row and an address, Lightning a shortened invoice that is still copied in
 * full.
 */
import QRCode from 'react-native-qrcode-svg';

import { formatDuration } from '@/core/format/formatDuration';
import { eur } from '@/core/format/money/fiat';
import { shortenAddress } from '@/core/format/walletAddresses';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { btcText, exactBtc } from '@/money/payments/bitcoin/btcAmounts';
import type { BtcInvoice } from '@/money/payments/bitcoin/BtcInvoice';
import { btcStrings } from '@/money/payments/bitcoin/btcStrings';
import { DetailRow } from '@/money/payments/DetailRow';
import { links } from '@/platform/links';
import { BigButton } from '@/ui/buttons/BigButton';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { StyleSheet, View } from '@/ui/primitives';
import { Notice } from '@/ui/states/Notice';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

/**
 * The timer turns red below this, not at it: 120 seconds are still in ink, 119 in red.
 */
const HURRY_SECONDS = 120;

// Without a wallet app, the QR code and the copy buttons still serve.
const openWallet = (link: string) => void links.open(link).catch(() => undefined);

/** Where, how much and until when to pay. */
export function PaymentRequest({ invoice, secondsLeft }: { invoice: BtcInvoice; secondsLeft: number }) {
  const s = usePack(btcStrings);
  const { paymentLink, destination, btcDue, rateEur, confirmations } = invoice;
  const isLightning = invoice.method === 'lightning';
  // Without a link there is nothing to encode or open, and without a destination nothing to copy,
  // so no part is shown alone. Past this line both are non-empty strings.
  if (!paymentLink || !destination) return null;

  // Only the QR code of a Lightning invoice is put in capitals. An on-chain link stays as it came,
  // since older address formats are case-sensitive. A due amount of 0.0005 reads "0.00050000 BTC"
  // but copies as "0.00050000", without the unit; an amount of 0 shows a dash and offers no copy.
  return (
    <>
      <View accessible role="img" aria-label={s.btcQrCode} style={styles.qr}>
        {/* Capitals make a coarser code, and a Lightning invoice reads the same in either case. */}
        <QRCode value={isLightning ? paymentLink.toUpperCase() : paymentLink} size={210} quietZone={10} />
      </View>
      <Typography role="timer" variant="mono" center color={secondsLeft < HURRY_SECONDS ? 'redText' : 'ink'}>
        {fill(s.btcExpiresIn, { time: formatDuration(secondsLeft * 1000) })}
      </Typography>
      <FramedCard>
        {isLightning ? (
          <DetailRow label={s.btcLnInvoice} value={shortenAddress(destination, 24, 8)} copy={destination} />
        ) : (
          <>
            <DetailRow
              label={s.btcSendExactly}
              value={btcText(btcDue)}
              copy={btcDue ? exactBtc(btcDue) : undefined}
            />
            <DetailRow label={s.btcAddress} value={destination} copy={destination} />
          </>
        )}
        {rateEur ? <DetailRow label={s.btcRate} value={`1 BTC = ${eur(rateEur)}`} /> : null}
      </FramedCard>
      {isLightning ? (
        <Notice icon="zap" message={s.btcHintLightning} />
      ) : (
        <Notice icon="clock" message={fill(s.btcHintOnchain, { n: confirmations })} />
      )}
      <BigButton icon="external-link" title={s.btcOpenWallet} onPress={() => openWallet(paymentLink)} />
    </>
  );
}

/**
 * The white ground widens the light margin that scanners need around the code.
 */
const styles = StyleSheet.create({
  qr: { alignSelf: 'center', padding: 6, borderRadius: 14, backgroundColor: P.white },
});
