/*
 * Shows where to send a pay-in, as selectable text and a QR code, with buttons that copy the exact
 * amount and the address. Both values come from the intent and are passed on as they are, without
 * formatting.
 */
import QRCode from 'react-native-qrcode-svg';

import { usePack } from '@/i18n/usePack';
import { balanceStrings } from '@/money/balance/balanceStrings';
import type { PayInIntent } from '@/money/balance/client/PayInIntent';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { pair } from '@/ui/buttons/pair';
import { copyWithToast } from '@/ui/copyWithToast';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

export function PayInAddress({ intent: { gatewayAddress, amountExact } }: { intent: PayInIntent }) {
  const s = usePack(balanceStrings);
  // An empty address leaves out the QR code and disables its copy button, while the amount can
  // still be copied.
  return (
    <>
      <View>
        <Typography variant="caption">{s.walletOnPolygonTo}</Typography>
        <Typography variant="mono" selectable style={styles.address}>
          {gatewayAddress}
        </Typography>
      </View>
      {gatewayAddress ? (
        <View accessible role="img" aria-label={s.walletAddressQr} style={styles.tile}>
          <QRCode value={gatewayAddress} size={150} />
        </View>
      ) : null}
      <View style={pair.row}>
        <BrandButton
          small
          variant="secondary"
          title={s.walletCopyAmount}
          onPress={() => copyWithToast(amountExact, s.walletAmountCopied)}
          style={pair.half}
        />
        <BrandButton
          small
          variant="secondary"
          title={s.walletCopyAddress}
          disabled={!gatewayAddress}
          onPress={() => copyWithToast(gatewayAddress, s.walletAddressCopiedPolygon)}
          style={pair.half}
        />
      </View>
      <Typography variant="caption">{s.walletExactWarning}</Typography>
    </>
  );
}

/**
 * The tile's padding leaves a plain margin round the QR code, which scanners need to find its
 * edges, and its own background keeps the contrast independent of the screen behind it.
 */
const styles = StyleSheet.create({
  address: { fontSize: 12 },
  tile: { alignSelf: 'center', padding: 14, borderRadius: 12, backgroundColor: P.white },
});
