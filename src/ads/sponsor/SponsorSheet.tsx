/*
 * Sells sponsored days for a store, paid from the wallet, by bank order or with bitcoin. The
 * chosen plan sets the price on the button and the order that the other two ways receive. A wallet
 * payment first reads the price again, then sends the purchase; success shows an alert, calls
 * `onDone` and closes the sheet, while a refusal leaves it open with a reason. The balance and the
 * end date are loaded for an open sheet and reloaded through `useOnMoney`.
 */
import { useState } from 'react';

import { tokenText } from '@/core/format/money/money';
import { codeText } from '@/core/http/codeText';
import { costsNoMore } from '@/core/payment/costsNoMore';
import { useOnMoney } from '@/core/payment/useOnPayment';
import { usePayment } from '@/core/payment/usePayment';
import { useTurnToPay } from '@/core/payment/useTurnToPay';
import { fill } from '@/i18n/fill';
import { localDate } from '@/i18n/localDate';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useLoad } from '@/lib/useLoad';
import { type SponsorStatus, ZibboSponsor } from '@/market/home/sponsored/ZibboSponsor';
import { WalletOffline } from '@/money/balance/client/WalletOffline';
import { BankPayOption } from '@/money/payments/bank/BankPayOption';
import { openBankOrders } from '@/money/payments/bank/openBankOrders';
import { BtcPayOption } from '@/money/payments/bitcoin/BtcPayOption';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { showAlert } from '@/platform/alert';
import { confirmAlert } from '@/platform/confirmAlert';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Sheet } from '@/ui/overlays/Sheet';
import { useOpeningKey } from '@/ui/overlays/useOpeningKey';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { PlanChoice } from './PlanChoice';
import { sponsorStrings } from './sponsorStrings';

/**
 * Offered when there is no status or it lists no plans. The read before paying looks for the same
 * ids in the service's answer.
 */
const USUAL_PLANS: SponsorStatus['plans'] = [
  { id: '1d', days: 1, priceRavud: 2 },
  { id: '7d', days: 7, priceRavud: 10 },
  { id: '30d', days: 30, priceRavud: 30 },
];

/** The first that the service's text contains wins. */
const REFUSALS = {
  INSUFFICIENT_BALANCE: 'spErrBalance',
  STORE_NOT_VERIFIED: 'spErrNotVerified',
  PAYMENT_UNAVAILABLE: 'spErrUnavailable',
} as const;

interface Props {
  visible: boolean;
  storeId: string;
  storeName?: string;
  /**
   * May be left out. The sheet then starts with `USUAL_PLANS` and learns the end date from its own
   * load.
   */
  status?: SponsorStatus;
  onClose: () => void;
  onDone?: () => void;
}

/** Buys days in the marketplace's sponsored row for a store. Each opening is another purchase. */
export function SponsorSheet(props: Props) {
  // A new key mounts a fresh `Sponsorship`, which drops the chosen plan and the newest prices of
  // the opening before.
  return <Sponsorship key={useOpeningKey(props.visible)} {...props} />;
}

function Sponsorship({ visible, storeId, storeName, status, onClose, onDone }: Props) {
  const { cancel } = useStrings();
  const strings = usePack(sponsorStrings);
  const [chosenId, setChosenId] = useState('7d');
  const balances = useLoad(visible ? ['sponsor-balance'] : null, WalletOffline.balances);
  // Bitcoin pays for days while the sheet is open. The plans stay as they are, since nobody has seen a new price.
  const paidDays = useLoad(visible ? ['sponsored-until', storeId] : null, () => ZibboSponsor.status(storeId));
  useOnMoney(() => Promise.all([balances.reload(), paidDays.reload()]));

  // Set only by the read before paying, so prices do not change while the member is merely
  // looking.
  const [newest, setNewest] = useState<SponsorStatus>();
  const offered = (newest ?? status)?.plans ?? [];
  // Never empty, so `plan` is always found and the optional chaining on it serves the types.
  const plans = offered.length > 0 ? offered : USUAL_PLANS;
  // If the chosen id is not offered, the second plan is taken, or else the only one. With just
  // `1d` and `30d`, the initial `7d` gives `30d`.
  const plan = plans.find(({ id }) => id === chosenId) ?? plans[1] ?? plans[0];
  const price = plan?.priceRavud ?? 0;
  const balance = balances.data?.rAVUD;
  // An unknown balance does not count as short, so the member can still try and the service may
  // refuse. At a price of 10, a balance of 9 is short and 10 is not.
  const isShort = balance !== undefined && balance < price;
  // Topping up and paying share one button, and a tap meant for the first must not pay when the
  // balance arrives just before it.
  useTurnToPay(isShort);

  const what = ['sponsor', storeId];
  const { pay, busy } = usePayment({
    what,
    terms: plan?.id,
    newIdAfter: 'leaving',
    // Compares the price on the button with the service's current one. If 10 was shown and 15
    // comes back, nothing is sent and the member has to confirm again.
    confirm: () =>
      costsNoMore({
        shown: price,
        async read() {
          const now = await ZibboSponsor.status(storeId);
          // Stored even when the payment stops here, so that the sheet shows the new price for the
          // next tap.
          setNewest(now);
          // A plan that is gone from the list gives undefined instead of a price.
          return now.plans.find(({ id }) => id === plan?.id)?.priceRavud;
        },
      }),
    send: (requestId) => ZibboSponsor.buy(storeId, plan?.id ?? '', requestId),
    onDone({ endsAt }) {
      showAlert({
        title: strings.spDoneTitle,
        message: fill(strings.spDoneBody, {
          store: storeName || strings.spYourStore,
          date: localDate(endsAt).format('LL LT'),
        }),
      });
      onDone?.();
      onClose();
    },
    onRefused: (error) =>
      showAlert({
        title: strings.spFailTitle,
        message: codeText(error, strings, REFUSALS, 'within') ?? strings.spErrGeneric,
      }),
  });

  // Asks first because it leads away from the sheet. Declining leaves the sheet and its chosen
  // plan as they are.
  async function offerTopUp() {
    const agreed = await confirmAlert({
      title: strings.spNoFundsTitle,
      message: strings.spNoFundsBody,
      cancelText: cancel,
      confirmText: strings.spOpenWallet,
    });
    if (!agreed) return;
    onClose();
    navigate(screens.corvantaPayHome);
  }

  // Shared by the bank and bitcoin options, so both order the same store and plan as the wallet
  // button. They are disabled while a wallet payment runs.
  const order = {
    kind: 'sponsor',
    what,
    body: () => ({ storeId, plan: plan?.id }),
    disabled: busy,
    inline: true,
    active: visible,
  };
  // The sheet's own load wins over the status handed in, which may be older than a bitcoin
  // payment.
  const { active, endsAt } = paidDays.data ?? status ?? {};
  const until = active && endsAt;

  return (
    <Sheet
      visible={visible}
      eyebrow={strings.spSponsorEyebrow}
      title={strings.spSponsorTitle}
      busy={busy}
      onClose={onClose}
    >
      <View style={styles.content}>
        <Typography>
          {strings.spSponsorBody}
          {until ? fill(strings.spSponsorActiveUntil, { date: localDate(until).format('LL') }) : null}
        </Typography>
        <PlanChoice plans={plans} chosenId={plan?.id} disabled={busy} onChoose={setChosenId} />
        <View style={styles.balance}>
          <Typography variant="strong">{strings.spWalletBalance}</Typography>
          <Typography variant="strong" color={isShort ? 'redText' : 'ink'}>
            {balance === undefined ? '—' : tokenText(balance, 'rAVUD')}
          </Typography>
        </View>
        <BrandButton
          title={isShort ? strings.spTopUp : fill(strings.spPay, { amount: price })}
          loading={busy}
          onPress={() => (isShort ? void offerTopUp() : pay())}
        />
        <BankPayOption
          {...order}
          onOpenList={() => {
            // Closed first, so that the sheet does not stay open over the bank orders.
            onClose();
            openBankOrders();
          }}
        />
        <BtcPayOption {...order} />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  content: { gap: 14 },
  balance: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 12 },
});
