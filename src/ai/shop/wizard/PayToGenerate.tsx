/*
 * Shows what a generation costs and starts it. There are three cases: free, payable with a choice
 * of token, and payment switched off, where only a text remains. The chosen token picks both the
 * quote and the balance, and comparing the two decides between the pay button and the way to top
 * up. The card sends nothing itself: it hands the token, or undefined when free, to onGenerate.
 */
import { Chip } from '@/ai/kit/Chip';
import { ui } from '@/ai/kit/ui';
import type { AiShopMode } from '@/ai/shop/client/AiStoreDraft';
import { type AiStoreStatus, quotesFor } from '@/ai/shop/client/AiStoreStatus';
import { openTopUp } from '@/ai/shop/openZibboAi';
import { tokenAmount } from '@/ai/shop/tokenAmount';
import { zibboAiStrings } from '@/ai/shop/zibboAiStrings';
import { isCryptoRewardsEnabled } from '@/config/buildSwitches';
import { useTurnToPay } from '@/core/payment/useTurnToPay';
import { useLocale } from '@/i18n/appLanguage';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useTyped } from '@/lib/useTyped';
import type { BalanceToken } from '@/money/balance/client/WalletOffline';
import { useSpendable } from '@/money/balance/useSpendable';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';

import { NEW_STORE } from './keptAnswers';

/**
 * The chips appear in this order.
 */
const TOKENS: readonly BalanceToken[] = ['rAVUD', 'vCVQ'];

interface Props {
  mode: AiShopMode;
  status: AiStoreStatus;
  busy: boolean;
  /** Without a token when the generation is free. */
  onGenerate: (payWith?: BalanceToken) => void;
}

export function PayToGenerate({ mode, status, busy, onGenerate }: Props) {
  const strings = usePack(zibboAiStrings);
  const locale = useLocale();
  // The choice is kept under the new store's key, like its answers, and begins with rAVUD.
  const [token, setToken] = useTyped<BalanceToken>(NEW_STORE, 'rAVUD', 'payWith');
  const isFree = status.unlimited || status.freeAvailable;
  const canPay = isCryptoRewardsEnabled();
  // Balances are asked for only when there is something to pay and paying is switched on.
  const { balances } = useSpendable(!isFree && canPay);

  const isPdf = mode === 'pdf';
  const quotes = quotesFor(mode, status);
  // Undefined when there is no quote in this token. Its chip and the pay button are then disabled.
  const amount = quotes[token];
  const balance = balances?.[token];
  // An amount or balance that is not known does not count as too low. With a quote of 5.39, a
  // balance of 1 is too low and one of 5.39 is not.
  const isTooLow = !isFree && amount !== undefined && balance !== undefined && balance < amount;
  // When the balance becomes enough, the row with "Top up" goes and the pay button moves up
  // towards its place. This keeps a tap that was meant for "Top up" from paying.
  useTurnToPay(isTooLow);
  const textOf = (value: number | undefined, unit: BalanceToken) => tokenAmount(value, unit, locale);

  // The euro price depends on whether the mode is pdf. A reached budget disables the button even
  // for a free generation.
  return (
    <View style={ui.card}>
      <Text role="heading" style={ui.h2}>
        {strings.payGenTitle}
      </Text>
      {isFree ? (
        <View style={ui.counter}>
          <Icon name="gift" size={13} />
          <Text style={ui.counterText}>{strings.payGenFree}</Text>
        </View>
      ) : canPay ? (
        <>
          <Text style={styles.price}>
            {fill(strings.payGenPrice, {
              price: (isPdf ? status.pdfPriceEur : status.priceEur).toFixed(2),
            })}
          </Text>
          <Text style={ui.small}>{strings.payWith}</Text>
          <View style={ui.row}>
            {TOKENS.map((option) => (
              <Chip
                key={option}
                label={`${textOf(quotes[option], option)} ${option}`}
                on={option === token && quotes[option] !== undefined}
                disabled={busy || quotes[option] === undefined}
                onPress={() => setToken(option)}
              />
            ))}
          </View>
          {balances && (
            <Text style={ui.small}>
              {fill(strings.balanceLabel, {
                vusdc: textOf(balances.rAVUD, 'rAVUD'),
                vcvq: textOf(balances.vCVQ, 'vCVQ'),
              })}
            </Text>
          )}
          {isTooLow && (
            <View style={styles.low}>
              <Text role="alert" style={[ui.err, styles.lowText]}>
                {strings.balanceLow}
              </Text>
              <BrandButton small variant="secondary" title={strings.topUp} onPress={openTopUp} />
            </View>
          )}
        </>
      ) : (
        <Text style={ui.intro}>{strings.disabled}</Text>
      )}
      {(isFree || canPay) && (
        <BrandButton
          title={`✨ ${
            isFree
              ? strings.generateFree
              : fill(strings.payAndGenerate, { amount: textOf(amount, token), currency: token })
          }`}
          loading={busy}
          disabled={status.budgetReached || isTooLow || (!isFree && amount === undefined)}
          onPress={() => onGenerate(isFree ? undefined : token)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  price: { fontSize: 15, lineHeight: 22 },
  low: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  lowText: { flex: 1 },
});
