/*
 * Shows a wallet address to receive tokens at: as a QR code, as text, and through a copy and a
 * share button. One switch decides what the QR code encodes. It reaches no further than that: the
 * shown, copied and shared address stays plain whichever way it is set.
 */
import { useState } from 'react';

import { NetworkRules } from '@/money/balance/cards/NetworkRules';
import { AddressBox } from '@/money/keys/views/AddressBox';
import { WalletPage } from '@/money/keys/views/WalletPage';
import { share } from '@/platform/share';
import { BackChevron } from '@/ui/buttons/BackChevron';
import { BrandOutlineButton } from '@/ui/buttons/BrandOutlineButton';
import { BrandPrimaryButton } from '@/ui/buttons/BrandPrimaryButton';
import { copyWithToast } from '@/ui/copyWithToast';
import { BrandSwitch } from '@/ui/inputs/BrandSwitch';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { FramedQrCode } from './FramedQrCode';

/** The same in every language. */
const TEXTS = {
  lead: 'Show this QR or copy the address. Default network is Polygon (chainId 137).',
  chainHint: 'EIP-681 chain hint',
  aboutChainHint:
    "EIP-681 is preferred by MetaMask, Rainbow & Trust and tells them the chain is Polygon. Turn off if the recipient's wallet doesn't parse the `ethereum:` prefix.",
  footnote:
    'Only send tokens on the Polygon network to this address. Tokens on other chains (Ethereum mainnet, BSC) are only recoverable if sent on the correct chain.',
};

/**
 * Sends the network's name on the first line and the bare address alone on the second, without the
 * `ethereum:` prefix. Nothing waits for the sheet, so the button has no busy state.
 */
function shareAddress(address: string) {
  // A dismissed sheet can reject, and is no failure.
  share.text({ message: `My Corvanta Pay wallet (Polygon):\n${address}` }).catch(() => undefined);
}

export function ReceiveAddress({ address }: { address: string }) {
  // While on, address `0xAB` is encoded as `ethereum:0xAB@137`, where 137 is the chain id of
  // Polygon. While off, the code holds just `0xAB`. The choice is kept in this component alone, so
  // it is on again each time the screen is mounted.
  const [namesChain, setNamesChain] = useState(true);

  return (
    <WalletPage
      back={<BackChevron label="" />}
      tag="RECEIVE"
      title="RECEIVE"
      titleSize={36}
      lead={TEXTS.lead}
    >
      <FramedQrCode payload={namesChain ? `ethereum:${address}@137` : address} />
      <View>
        <View style={styles.hint}>
          <BrandSwitch label={TEXTS.chainHint} value={namesChain} onValueChange={setNamesChain} />
          <Typography variant="strong">{`${TEXTS.chainHint} · ${namesChain ? 'ON' : 'OFF'}`}</Typography>
        </View>
        <Typography variant="caption">{TEXTS.aboutChainHint}</Typography>
      </View>
      <AddressBox label="ADDRESS" address={address} />
      <View>
        <BrandPrimaryButton
          title="COPY ADDRESS"
          onPress={() => copyWithToast(address, 'Address copied to clipboard.')}
        />
        <BrandOutlineButton title="SHARE" onPress={() => shareAddress(address)} />
      </View>
      <NetworkRules />
      <Typography variant="caption" center>
        {TEXTS.footnote}
      </Typography>
    </WalletPage>
  );
}

const styles = StyleSheet.create({
  hint: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
});
