/*
 * Checks that a draft is ready, settles how its store is paid for and starts the run that creates
 * it. A tap first collects what is missing, and `publishing.run` is called when that list is
 * empty. The fee comes from a token balance through `usePublishing`, or from a bank or bitcoin
 * payment begun in `PayChoices`; all of them are given the same `mayPay`, which guards against
 * paying twice. Outside payments are not trusted to report success here: `onChange` has the draft
 * read again, and its charge decides what the panel shows.
 */
import { type ReactNode, useEffect, useState } from 'react';

import { Chip } from '@/ai/kit/Chip';
import { ui } from '@/ai/kit/ui';
import type { AiStoreDraft, AiStoreResult } from '@/ai/shop/client/AiStoreDraft';
import { type AiStoreStatus, USUAL_PRICE_EUR } from '@/ai/shop/client/AiStoreStatus';
import { getZibboAiStatus } from '@/ai/shop/client/zibboAiStatus';
import type { DraftEditor } from '@/ai/shop/editor/createDraftEditor';
import { Section } from '@/ai/shop/editor/Section';
import { StoreRoom } from '@/ai/shop/editor/StoreRoom';
import { openTopUp } from '@/ai/shop/openZibboAi';
import {
  countIncomplete,
  isPublishable,
  liveProducts,
  REQUIRED_KEYS,
  storeTextOf,
} from '@/ai/shop/store/storeRules';
import { tokenAmount } from '@/ai/shop/tokenAmount';
import { zibboAiEditorStrings } from '@/ai/shop/zibboAiEditorStrings';
import { zibboAiStrings } from '@/ai/shop/zibboAiStrings';
import { useLocale } from '@/i18n/appLanguage';
import type { StringsOf } from '@/i18n/definePack';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { useOnChange } from '@/lib/useOnChange';
import { checkoutStrings } from '@/market/checkout/checkoutStrings';
import type { BalanceToken } from '@/money/balance/client/WalletOffline';
import { BankPayOption } from '@/money/payments/bank/BankPayOption';
import type { BtcInvoice } from '@/money/payments/bitcoin/BtcInvoice';
import { BtcPayOption } from '@/money/payments/bitcoin/BtcPayOption';
import { useAwaitedPayments } from '@/money/payments/useAwaitedPayments';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { Text, View } from '@/ui/primitives';
import { LoadingState } from '@/ui/states/LoadingState';
import { Notice } from '@/ui/states/Notice';

import { FREE, isPaid } from './chargeDraft';
import { isBalanceLow, publishError } from './publishError';
import { feeOf, usePublishing } from './usePublishing';

/** What an outside payment calls it. */
const KIND = 'aistore';
/**
 * The chips appear in this order.
 */
const TOKENS: readonly BalanceToken[] = ['rAVUD', 'vCVQ'];

/** What stands between the draft and a store. */
export function missingParts(result: AiStoreResult, strings: StringsOf<typeof zibboAiEditorStrings>) {
  // A result without readiness adds nothing here. Items outside `REQUIRED_KEYS` are left out even
  // when they are not ok, so they do not block publishing.
  const parts = (result.readiness?.items ?? [])
    .filter(({ key, ok }) => !ok && REQUIRED_KEYS.includes(key))
    .map(({ key }) => strings[`rd_${key}`]);
  // One publishable product is enough. With three live products of which one is publishable,
  // nothing is added here.
  return liveProducts(result).some(isPublishable) ? parts : [...parts, strings.fixPhotosPrices];
}

interface Props {
  draft: AiStoreDraft;
  result: AiStoreResult;
  /**
   * Undefined while the price is unknown; the pay choices are then disabled, and an unpaid draft
   * cannot be published.
   */
  status: AiStoreStatus | undefined;
  editor: DraftEditor;
  onChange: () => unknown;
  /** Told from the tap until all is done. */
  onBusy: (isBusy: boolean) => void;
}

/** Turns a draft into a store of the marketplace. */
export function PublishPanel({ draft, result, status, editor, onChange, onBusy }: Props) {
  const strings = usePack(zibboAiEditorStrings);
  const common = usePack(zibboAiStrings);
  const { payAnyway } = usePack(checkoutStrings);
  const [token, setToken] = useState<BalanceToken>('rAVUD');
  // What the last tap found missing. It takes precedence over an error of the run.
  const [fixText, setFixText] = useState<string>();
  const quotes = status?.quotes;
  // A draft that is already paid counts as free, so another run is given no token to charge.
  const isFree = isPaid(draft) || status?.freeAvailable || status?.unlimited;
  const { transfer, invoice, isOpen, findOpen } = useAwaitedPayments(KIND);
  // The seller accepts to pay beside these, and not beside a later one.
  const begun = transfer.created + invoice.created;
  // Holds the value of `begun` at the moment the seller accepted. If that was 1 and a further
  // payment makes it 2, the two differ and the warning is back. It starts undefined, which equals
  // no number, so nothing is waived at first.
  const [waived, setWaived] = useState<number>();
  const isWaived = waived === begun;
  // Asks anew at the time of paying, as `isOpen` from the last render may be behind. A waiver
  // skips the question.
  const mayPay = async () => isWaived || !(await findOpen());
  const publishing = usePublishing({
    draft,
    editor,
    onChange,
    payWith: isFree ? undefined : token,
    price: quotes?.[token],
    mayPay,
  });
  const { step, busy, error } = publishing;
  // The cleanup reports false when the panel goes away in the middle of a run; otherwise the
  // parent would stay busy.
  useEffect(() => {
    onBusy(busy);
    return () => onBusy(false);
  }, [busy, onBusy]);
  // The run can know of a charge before the draft prop shows it, so its own value fills in until
  // then.
  const charged = isPaid(draft) ? draft.charged : publishing.charged;
  const paid = Boolean(charged);
  // Trails `isOpen`: it stays true until the draft has been read again, which keeps the publish
  // button away in between.
  const [wasOpen, setWasOpen] = useState(isOpen);
  // What is no longer open may have been paid. Only the draft tells.
  useOnChange(isOpen, async () => {
    // The order matters. Clearing `wasOpen` before the draft is back would offer payment again for
    // something that may just have been paid.
    if (!isOpen) await onChange();
    setWasOpen(isOpen);
  });
  // While this holds, a warning and a "pay anyway" button replace the publish button, and the pay
  // choices are disabled.
  const isAwaiting = !paid && !isFree && !isWaived && !busy && (isOpen || wasOpen);
  // The ways to pay hold the receipt, which the seller puts away by themselves.
  const [hasInvoice, setHasInvoice] = useState(false);
  // Just a hint for the seller; it does not stop publishing.
  const incomplete = countIncomplete(result);
  const errorText = fixText ?? (error ? publishError(error, { strings, common }, token, quotes) : undefined);

  function publish() {
    const missing = missingParts(result, strings);
    // The store would open under the other name.
    if (editor.state.get().typedName.trim() !== '') missing.unshift(strings.customName);
    // Also clears the text of an earlier tap once nothing is missing, so that an error of the run
    // can show.
    setFixText(missing.length > 0 ? fill(strings.fixFirst, { items: missing.join(', ') }) : undefined);
    if (missing.length === 0) publishing.run();
  }

  // Shared by two branches below: shown directly when the status is known, and inside
  // `UnreadPrice` with the usual price when it is not.
  const payChoices = (
    <PayChoices
      draftId={draft.id}
      price={status?.priceEur ?? USUAL_PRICE_EUR}
      quotes={quotes}
      token={token}
      mayPay={mayPay}
      disabled={!status || busy || isAwaiting || paid}
      onToken={setToken}
      onInvoiceOpen={setHasInvoice}
      onInvoice={({ state }) => {
        // Refreshes the awaited invoice at each new state, but has the draft read again only once
        // the money is credited.
        void invoice.reload();
        if (state === 'credited') void onChange();
      }}
    />
  );

  // An open invoice outranks both pills. Without that, a payment that arrives would unmount the
  // pay choices along with the receipt.
  return (
    <Section title={strings.secPublish}>
      <Text style={ui.intro}>{strings.publishIntro}</Text>
      {incomplete > 0 && <Text style={ui.small}>{fill(strings.incomplete, { n: incomplete })}</Text>}
      {storeTextOf(result).tooLong.length > 0 && <StoreRoom result={result} />}
      <Text style={ui.eyebrow}>{strings.payTitle}</Text>
      {paid && charged !== FREE && !hasInvoice ? (
        <Pill icon="check" label={strings.paidAlready} />
      ) : (paid || isFree) && !hasInvoice ? (
        <Pill icon="gift" label={strings.payFree} />
      ) : status ? (
        payChoices
      ) : (
        <UnreadPrice>{payChoices}</UnreadPrice>
      )}
      {errorText && (
        <Text role="alert" style={ui.err}>
          {errorText}
        </Text>
      )}
      {isBalanceLow(error) && !fixText && (
        <BrandButton small variant="secondary" title={common.topUp} onPress={openTopUp} />
      )}
      {step && (
        <Text aria-live="polite" style={ui.small}>
          {`${strings[step]}…`}
        </Text>
      )}
      {isAwaiting ? (
        <>
          <Notice tone="warning" message={strings.awaitingPayment} />
          <BrandButton variant="ghost" title={payAnyway} onPress={() => setWaived(begun)} />
        </>
      ) : (
        <BrandButton
          title={`🚀 ${paid || isFree ? strings.createStore : strings.publish}`}
          loading={busy}
          disabled={!paid && !status}
          onPress={publish}
        />
      )}
    </Section>
  );
}

/** Shows the usual price after a failure. Nothing is paid before it is known whether the store is free. */
function UnreadPrice({ children }: { children: ReactNode }) {
  const common = usePack(zibboAiStrings);
  const { status, reload } = useLoad(['ai-store-price'], () => getZibboAiStatus());
  // The usual price stays hidden during loading, so it does not flash up before the real one.
  if (status === 'loading') return <LoadingState />;
  return (
    <>
      {children}
      <Notice tone="warning" message={common.errGeneric}>
        <TextButton title={common.retry} onPress={reload} />
      </Notice>
    </>
  );
}

const Pill = ({ icon, label }: { icon: IconName; label: string }) => (
  <View style={ui.counter}>
    <Icon name={icon} size={13} />
    <Text style={ui.counterText}>{label}</Text>
  </View>
);

interface PayProps {
  draftId: string;
  price: number;
  /**
   * A token without a quote has its chip disabled.
   */
  quotes: AiStoreStatus['quotes'] | undefined;
  token: BalanceToken;
  mayPay: () => Promise<boolean>;
  disabled: boolean;
  onToken: (token: BalanceToken) => void;
  /** Told when an invoice opens, and when the seller puts it away. */
  onInvoiceOpen: (isOpen: boolean) => void;
  /** Told each newer state. */
  onInvoice: (invoice: BtcInvoice) => void;
}

/**
 * `on` gathers the three callbacks that are left after the named props.
 */
function PayChoices({ draftId, price, quotes, token, mayPay, disabled, ...on }: PayProps) {
  const strings = usePack(zibboAiEditorStrings);
  const locale = useLocale();
  // Both outside ways to pay get the same order, so the fee of this draft, the double payment
  // check and the disabled state cannot differ between them.
  const order = { kind: KIND, what: feeOf(draftId), body: () => ({ draftId }), mayPay, disabled };
  return (
    <>
      <Text style={ui.intro}>{fill(strings.payPrice, { price: price.toFixed(2) })}</Text>
      <View style={ui.row}>
        {TOKENS.map((option) => (
          <Chip
            key={option}
            label={`${tokenAmount(quotes?.[option], option, locale)} ${option}`}
            on={option === token}
            disabled={disabled || quotes?.[option] === undefined}
            onPress={() => on.onToken(option)}
          />
        ))}
      </View>
      <BankPayOption {...order} />
      <BtcPayOption
        {...order}
        onCreated={() => on.onInvoiceOpen(true)}
        onChange={on.onInvoice}
        onDone={() => on.onInvoiceOpen(false)}
      />
    </>
  );
}
