/*
 * Shows a price in euros, lets the member choose a token and pays from the wallet. A press on the
 * pay button runs `isAsShown` first, which asks for the price of now and stops the payment if it
 * differs from the screen. The new price is then drawn and needs another press. A payment that
 * went through, or one that turns out not to be needed, ends in a notice with a Done button.
 */
import { useState } from 'react';

import { holdsByRate } from '@/core/payment/holdsByRate';
import { paymentStrings } from '@/core/payment/paymentStrings';
import { usePayment, type Payment as PaymentPlan } from '@/core/payment/usePayment';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { timedId } from '@/lib/phoneIds';
import type { CreatorPlan } from '@/social/fans/CreatorCard';
import type { FansToken } from '@/social/fans/Fans';
import { creatorShare } from '@/social/fans/fansAmounts';
import { notifyFansChanged } from '@/social/fans/fansCache';
import { FansErrorNotice } from '@/social/fans/FansErrorNotice';
import { fansStrings } from '@/social/fans/fansStrings';
import { fansStyles } from '@/social/fans/fansStyles';
import { eur } from '@/social/fans/fansTexts';
import { useFansSettings } from '@/social/fans/useFansSettings';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Chip } from '@/ui/buttons/Chip';
import { Sheet } from '@/ui/overlays/Sheet';
import { useOpeningKey } from '@/ui/overlays/useOpeningKey';
import { StyleSheet, View } from '@/ui/primitives';
import { Notice } from '@/ui/states/Notice';
import { Typography } from '@/ui/text/Typography';

export interface FansPrice {
  amountEur: number;
  /** The prices in tokens, where the server has set them. */
  exact?: Pick<CreatorPlan, 'rAVUD' | 'vCVQ'>;
}

/**
 * 'paid' is also set by the sheet's own payment; 'open' comes from `priceNow` alone.
 */
type Ending = 'paid' | 'open';

interface Props extends FansPrice, Pick<PaymentPlan<unknown>, 'what' | 'newIdAfter'> {
  visible: boolean;
  title: string;
  /** Asked before paying: what it costs by now, if it is still for sale, or that it is paid for or open to the member. */
  priceNow?: () => Promise<FansPrice | Ending | undefined>;
  note?: string;
  /** Runs once the sheet has left. */
  onHidden?: () => void;
  onPay: (token: FansToken, requestId: string) => Promise<unknown>;
  onClose: () => void;
}

/** Pays an amount in euros from the wallet. */
export function PaySheet(props: Props) {
  // A new key makes React build `Payment` afresh, so the token, the ending and the changed price
  // of an earlier opening are gone.
  return <Payment key={useOpeningKey(props.visible)} {...props} />;
}

function Payment({ visible, title, note, priceNow, onPay, onClose, onHidden, ...offer }: Props) {
  const common = useStrings();
  const strings = usePack(fansStrings);
  const { priceChanged } = usePack(paymentStrings);
  const { vcvqDiscountPct, commissionPct } = useFansSettings(visible);
  const [chosen, setToken] = useState<FansToken>('rAVUD');
  const [ending, setEnding] = useState<Ending>();
  const [changed, setChanged] = useState<FansPrice>();
  // A changed price replaces the offer as a whole: if it brings no `exact`, the old token prices
  // do not stay beside the new euros.
  const { amountEur, exact } = changed ?? offer;
  // Null means that vCVQ is not taken, which overrides the choice; without `exact` the choice
  // stands.
  const token = exact?.vCVQ === null ? 'rAVUD' : chosen;

  /** Nobody pays more than they have seen. */
  async function isAsShown() {
    const now = await priceNow?.();
    if (now === 'paid' || now === 'open') {
      setEnding(now);
      // It was paid for or opened elsewhere, so the cached creator record and whoever listens for
      // changes are behind.
      notifyFansChanged();
      return false;
    }
    // Without `priceNow`, as for a tip, there is nothing to compare and the payment goes on.
    if (!now) return true;
    const cost = now.exact?.[token];
    // Null is refused before the comparison, because `?? 0` would turn a token that is not taken
    // into a cost of 0. A token price missing on both sides is compared as 0 with 0.
    const isStillTaken = cost !== null && holdsByRate(cost ?? 0, exact?.[token] ?? 0);
    // The euro amounts must be equal, so a lower price is shown first too. With 1 on the screen
    // and 3.99 by now, this press stops; the next one compares 3.99 with 3.99.
    if (isStillTaken && now.amountEur === amountEur) return true;
    setChanged(now);
    return false;
  }

  const { pay, busy, error } = usePayment({
    what: offer.what,
    newIdAfter: offer.newIdAfter,
    terms: [amountEur, token],
    makeId: timedId,
    confirm: isAsShown,
    // Pays in the token that is drawn, not in `chosen`, which may still name one that is not
    // taken.
    async send(requestId) {
      await onPay(token, requestId);
      notifyFansChanged();
    },
    onDone: () => setEnding('paid'),
  });

  return (
    <Sheet
      visible={visible}
      title={title}
      onClose={onClose}
      onHidden={onHidden}
      busy={busy && !ending}
      contentStyle={fansStyles.stack}
    >
      {ending ? (
        <>
          <Notice tone="success" message={ending === 'paid' ? strings.faPaid : strings.faUnlocked} />
          <BrandButton title={common.Done} onPress={onClose} />
        </>
      ) : (
        <>
          <Typography variant="display" center>
            {eur(amountEur)}
          </Typography>
          {changed && <Notice message={priceChanged} />}
          {note ? (
            <Typography color="mute" center>
              {note}
            </Typography>
          ) : null}
          <View style={[fansStyles.row, styles.tokens]}>
            <Chip
              label="rAVUD"
              selected={token === 'rAVUD'}
              disabled={busy}
              onPress={() => setToken('rAVUD')}
            />
            <Chip
              label={`vCVQ · −${vcvqDiscountPct}%`}
              selected={token === 'vCVQ'}
              disabled={busy || exact?.vCVQ === null}
              onPress={() => setToken('vCVQ')}
            />
          </View>
          <Typography variant={exact ? 'strong' : 'body'} center>
            {exact ? `${exact[token] ?? '—'} ${token}` : strings.faAmountAtPay}
          </Typography>
          <Typography variant="caption" center>
            {fill(strings.faFromWallet, { pct: creatorShare(commissionPct) })}
          </Typography>
          <FansErrorNotice error={error} />
          <BrandButton
            title={busy ? strings.faPaying : fill(strings.faPayWith, { token })}
            loading={busy}
            onPress={pay}
          />
        </>
      )}
    </Sheet>
  );
}

const styles = StyleSheet.create({ tokens: { justifyContent: 'center' } });
