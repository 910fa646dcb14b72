/*
 * Lays out the swap of POL for vCVQ: the rate, the amount field with its estimate and range, the
 * balance and the progress. It owns nothing but the typed text; phase, address and balance come
 * from the swap state, and rate, bounds and treasury from the config. The phase decides what the
 * footer offers and whether the field can be edited. Pressing the main button hands the text to
 * onProceed, and what follows comes back through `swap`.
 */
import { useState } from 'react';

import { phoneNumber } from '@/core/format/phoneNumber';
import { shortenAddress } from '@/core/format/walletAddresses';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { withLatinDigits } from '@/lib/amount';
import { WalletPage } from '@/money/keys/views/WalletPage';
import { AmountField } from '@/money/wallet/forms/AmountField';
import { returnTo } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { BackChevron } from '@/ui/buttons/BackChevron';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Card } from '@/ui/Card';
import { StyleSheet, View } from '@/ui/primitives';
import { Notice } from '@/ui/states/Notice';
import { Typography } from '@/ui/text/Typography';

import { weiToPol } from './checkDeposit';
import { isAtRest, type PolSwapState } from './createPolSwap';
import { PolBalanceBox } from './PolBalanceBox';
import type { SwapConfig } from './polSwapApi';
import { polSwapStrings } from './polSwapStrings';
import { SwapProgress } from './SwapProgress';

const INTRODUCTION =
  'Deposit POL to the Corvanta treasury, receive vCVQ on-chain at the current rate in your on-chain wallet. Every purchase reduces vCVQ on-chain circulating supply (deflationary).';

// After an Arabic word, the rate would come out as "POL = 12 vCVQ 1".
const LEFT_TO_RIGHT = '\u2066';
/**
 * Closes the left-to-right isolate opened above. Left open, it would reach to the end of the
 * paragraph.
 */
const AS_BEFORE = '\u2069';

/**
 * onProceed gets the text as it stands in the field, not an amount in wei, so reading and refusing
 * it is up to the receiver.
 */
interface Props {
  swap: PolSwapState;
  config: SwapConfig;
  onRetry: () => void;
  onProceed: (typed: string) => void;
}

export function PolSwapForm({ swap, config, onRetry, onProceed }: Props) {
  const { swapRetry } = useStrings();
  const strings = usePack(polSwapStrings);
  // Starting at 10 gives an estimate at once. Later input is held with Latin digits, so "١٫٥"
  // becomes "1.5", which Number below can read.
  const [typed, setTyped] = useState('10');
  const { rate, minPolWei, maxPolWei, treasuryAddress } = config;
  // The rate line and the closing caption share this text, so the two cannot disagree.
  const rateText = `1 POL = ${rate} vCVQ on-chain`;
  // For display only, so floating point will do: "10" at a rate of 12 shows about 120. The deposit
  // is not derived from this number.
  const estimate = phoneNumber(Number(typed) * rate, 4);
  const isDone = swap.phase === 'done';
  // What failed was the look for a wallet that can pay.
  const mayRetry = swap.phase === 'error' && !swap.address;
  // Measured against the smallest deposit, not the typed amount, which PolBalanceBox compares.
  // With a minimum of 1 POL, holding 0.5 blocks the button whatever is typed. An unknown balance
  // is not a lack, but it disables the button by itself.
  const lacksPol = swap.balance !== undefined && swap.balance.wei < minPolWei;

  // The footer has one button at a time. After an error with a known address it is still the
  // proceed button, so the same press serves to go on; only an error without an address offers the
  // retry. While the swap is not at rest the button shows as loading and the field is locked, so
  // the amount cannot change under a running deposit.
  return (
    <WalletPage
      back={<BackChevron />}
      tag={strings.swapCta}
      title={strings.swapCta}
      lead={INTRODUCTION}
      footer={
        <>
          <SwapProgress swap={swap} />
          {isDone ? (
            <BrandButton title={strings.swapBackToWallet} onPress={() => returnTo(screens.corvantaPayHome)} />
          ) : mayRetry ? (
            <BrandButton title={swapRetry} onPress={onRetry} />
          ) : (
            <BrandButton
              title={strings.swapProceed}
              loading={!isAtRest(swap)}
              disabled={!swap.balance || lacksPol}
              onPress={() => onProceed(typed)}
            />
          )}
        </>
      }
    >
      <Card style={styles.lines}>
        <Typography>
          {strings.swapCurrentRate} {LEFT_TO_RIGHT}
          <Typography variant="strong">{rateText}</Typography>
          {`  — POL price can vary over time.${AS_BEFORE}`}
        </Typography>
        <Typography variant="eyebrow">NETWORK · POLYGON</Typography>
      </Card>
      <View style={styles.lines}>
        <AmountField
          label={strings.swapHowMuch}
          unit="POL"
          value={typed}
          onChange={(text) => setTyped(withLatinDigits(text))}
          editable={isAtRest(swap)}
        />
        <Typography variant="strong">{`≈ ${estimate} vCVQ on-chain (rate ${rate}:1)`}</Typography>
        <Typography variant="caption">{`Allowed range: ${weiToPol(minPolWei)} – ${weiToPol(maxPolWei)} POL`}</Typography>
      </View>
      {/* The balance is from before the deposit. */}
      {!isDone && <PolBalanceBox swap={swap} typed={typed} />}
      {lacksPol && !isDone && (
        <Notice
          tone="warning"
          message={`You need POL on your wallet to pay network fees. Receive POL on Polygon to your address ${shortenAddress(swap.address)} before swapping.`}
        />
      )}
      <Typography variant="caption" center>
        {`Corvanta treasury is ${shortenAddress(treasuryAddress)}. The current rate is ${rateText} and may change over time based on POL market price.`}
      </Typography>
    </WalletPage>
  );
}

const styles = StyleSheet.create({ lines: { gap: 6 } });
