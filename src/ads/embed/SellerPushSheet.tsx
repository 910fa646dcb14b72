/*
 * Lets a seller write a push campaign for a store and buy packages, by bank or in Bitcoin, in one
 * sheet. The outer component keeps what was typed and gives each opening its key; the inner one
 * loads the plans and the store's status and hands them to the form, the tiles and the list of
 * sent campaigns. Sending and buying are tracked under two shared keys, and each blocks the
 * controls of the other. Payments and a return to the screen load the status again.
 */
import { PushCampaignForm } from '@/ads/push/PushCampaignForm';
import { type PushDraft, suggestedPush } from '@/ads/push/pushDraft';
import { PushPackages } from '@/ads/push/PushPackages';
import { PushStatusTiles } from '@/ads/push/PushStatusTiles';
import { pushStrings } from '@/ads/push/pushStrings';
import { SentCampaigns } from '@/ads/push/SentCampaigns';
import { ZibboPush } from '@/ads/push/ZibboPush';
import { useOnPayment } from '@/core/payment/useOnPayment';
import { usePack } from '@/i18n/usePack';
import { HOUR_MS } from '@/lib/durations';
import { useIsUnderWay } from '@/lib/underWay';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useKeepTyped, useTyped } from '@/lib/useTyped';
import { BankOrderView } from '@/money/payments/bank/BankOrderView';
import { openBankOrders } from '@/money/payments/bank/openBankOrders';
import { useBankTransfer } from '@/money/payments/bank/useBankTransfer';
import { BtcInvoiceView } from '@/money/payments/bitcoin/invoice/BtcInvoiceView';
import { useBitcoin } from '@/money/payments/bitcoin/useBitcoin';
import { useIsWatched } from '@/navigation/useIsWatched';
import { Sheet } from '@/ui/overlays/Sheet';
import { useOpeningKey } from '@/ui/overlays/useOpeningKey';
import { View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

interface Props {
  visible: boolean;
  /** May be missing while the sheet is closed. */
  storeId: string | undefined;
  /** The package to highlight. */
  initialPlan?: string;
  /** Texts to begin a campaign with. */
  initialTitle?: string;
  initialBody?: string;
  onClose: () => void;
}

/**
 * Names a store's draft for keeping it, for editing it and for telling whether it is being sent.
 * All three must use the same key, or the text would be kept under one and written under another.
 */
const campaignOf = (storeId: string) => ['push-campaign', storeId];

/** A store's push campaigns and the packages to buy. */
export function SellerPushSheet({ initialTitle, initialBody, ...props }: Props) {
  // Hooks must run on each render, so a missing store becomes an empty id here and `isOpen` below
  // keeps it from being loaded.
  const { visible, storeId = '' } = props;
  // What was written for a store is still there when the sheet opens again, also after a look at another screen.
  useKeepTyped(campaignOf(storeId), HOUR_MS);
  // A changed key makes React build the inner sheet anew, which drops its local state. The draft
  // is found again because it is kept under the store's key.
  return (
    <OpenedSheet
      key={useOpeningKey(visible)}
      {...props}
      suggested={suggestedPush(initialTitle, initialBody)}
    />
  );
}

/**
 * The two initial texts arrive already joined into one draft, so the inner sheet does not see them
 * apart.
 */
interface OpenedProps extends Omit<Props, 'initialTitle' | 'initialBody'> {
  suggested: PushDraft;
}

function OpenedSheet({ visible, storeId = '', initialPlan, suggested, onClose }: OpenedProps) {
  const strings = usePack(pushStrings);
  // Both are needed: a sheet may be visible before its store is known. Until then the loads get
  // null for a key, and both ways to pay are told that the sheet is closed.
  const isOpen = visible && storeId !== '';
  // Keyed without the store, since the plans are asked for without one; the status has the store's
  // id in its key and its request.
  const plans = useLoad(isOpen ? ['push-plans'] : null, ZibboPush.plans);
  const status = useLoad(isOpen ? ['push-status', storeId] : null, () => ZibboPush.status(storeId));
  // Both ways to pay share this key with `isBuying`, so the form is disabled whichever of them is
  // under way.
  const purchase = ['push', storeId];
  const transfer = useBankTransfer(isOpen, undefined, purchase);
  const bitcoin = useBitcoin(isOpen, undefined, purchase);
  const campaign = campaignOf(storeId);
  const [draft, setDraft] = useTyped(campaign, suggested);
  const isSending = useIsUnderWay(campaign);
  const isBuying = useIsUnderWay(purchase);
  useOnPayment(status.reload);
  useOnReturn(useIsWatched(), () => {
    void plans.reload();
    // A push may go out each day.
    void status.reload();
  });

  // Closing the invoice takes its view away; the status is then read again, so that the sheet
  // shows what the store has now.
  function closeInvoice() {
    bitcoin.close();
    void status.reload();
  }

  // The bank result and the sheet are closed before the list of orders opens, so that neither is
  // left over it.
  function leaveForOrders() {
    transfer.close();
    onClose();
    openBankOrders();
  }

  // Sending disables the packages and buying disables the form, while either marks the whole sheet
  // as busy. A way to pay that is not available is passed as undefined instead of a function.
  return (
    <Sheet visible={visible} title={strings.zpushTitle} busy={isSending || isBuying} onClose={onClose}>
      {bitcoin.invoice && <BtcInvoiceView invoice={bitcoin.invoice} onDone={closeInvoice} />}
      {transfer.result && (
        <BankOrderView result={transfer.result} onDone={transfer.close} onOpenList={leaveForOrders} />
      )}
      <View style={{ gap: 20 }}>
        <Typography color="mute">{strings.zpushIntro}</Typography>
        <PushStatusTiles status={status} />
        <PushCampaignForm
          storeId={storeId}
          status={status.data}
          draft={draft}
          onChange={setDraft}
          disabled={isBuying}
        />
        <PushPackages
          storeId={storeId}
          plans={plans}
          highlighted={initialPlan}
          payByBank={
            transfer.available ? (plan) => void transfer.start('push', { storeId, plan }) : undefined
          }
          payInBitcoin={
            bitcoin.available ? (plan) => void bitcoin.start('push', { storeId, plan }) : undefined
          }
          disabled={isSending}
        />
        <SentCampaigns campaigns={status.data?.campaigns ?? []} />
      </View>
    </Sheet>
  );
}
