import { useState } from 'react';

import type { AiStoreDraft } from '@/ai/shop/client/AiStoreDraft';
import { invalidateZibboAiStatus, requireZibboAiStatus } from '@/ai/shop/client/zibboAiStatus';
import type { DraftEditor } from '@/ai/shop/editor/createDraftEditor';
import { createStoreFrom } from '@/ai/shop/store/createStoreFrom';
import { zibboAiEditorStrings } from '@/ai/shop/zibboAiEditorStrings';
import { costsNoMore } from '@/core/payment/costsNoMore';
import { useOnPayment } from '@/core/payment/useOnPayment';
import { usePayment } from '@/core/payment/usePayment';
import { usePack } from '@/i18n/usePack';
import { useIsMounted } from '@/lib/useIsMounted';
import { useOnChange } from '@/lib/useOnChange';
import { useSubmit } from '@/lib/useSubmit';
import type { BalanceToken } from '@/money/balance/client/WalletOffline';
import { toast } from '@/ui/toast';

import { chargeDraft, FREE } from './chargeDraft';
import { noFileText } from './noFileText';

/** Under way while the draft is being paid, in whatever way. */
export const feeOf = (draftId: string) => ['ai-store', draftId];

/** Under way from the payment until the products are on sale. */
export const storeOf = (draftId: string) => ['store of an ai draft', draftId];

type Step = 'stepCharge' | 'stepStore' | 'stepProducts';

interface Options {
  draft: AiStoreDraft;
  editor: DraftEditor;
  /** Missing when there is nothing to pay. */
  payWith?: BalanceToken;
  /** What the panel says that it costs. */
  price?: number;
  /** Whether nothing else pays for it already. */
  mayPay: () => Promise<boolean>;
  /** Reads the draft again. */
  onChange: () => unknown;
}

/** Pays for a draft, makes its store and puts the products in, in this order. What was done stays done. */
export function usePublishing({ draft: { id }, editor, payWith, price, mayPay, onChange }: Options) {
  const strings = usePack(zibboAiEditorStrings);
  const [step, setStep] = useState<Step>();
  const [error, setError] = useState<unknown>();
  /** In what; `FREE` when it cost nothing. */
  const [charged, setCharged] = useState<string>();
  const isMounted = useIsMounted();

  function fail(reason: unknown) {
    setStep(undefined);
    setError(reason);
    // Whoever has left would take the store for made.
    if (!isMounted()) toast.show(strings.notYetOnline, toast.LONG);
  }

  const creation = useSubmit(
    async () => {
      setStep('stepStore');
      await editor.whenDrawn();
      const storeId = await createStoreFrom(id, editor.work.get());
      setStep('stepProducts');
      // What is refused now waits in the published store.
      await editor.publish(storeId).catch(() => undefined);
      setStep(undefined);
      toast.show(strings.pubTitle);
      const { withoutFile } = editor.state.get();
      if (withoutFile.length > 0 && !isMounted()) toast.show(noFileText(withoutFile), toast.LONG);
      await onChange();
    },
    {
      what: storeOf(id),
      onError(reason) {
        fail(reason);
        void onChange();
      },
    },
  );
  // It may have been begun before the seller left and came back.
  useOnChange(creation.busy, () => creation.busy || onChange());

  /** The panel shows whatever status was read last. */
  const isAsShown = (token: BalanceToken) =>
    costsNoMore({
      shown: price,
      isByRate: true,
      read: async () => (await requireZibboAiStatus()).quotes[token],
    });

  const charge = usePayment({
    what: feeOf(id),
    confirm: async () => {
      // Another phone may have made the store.
      if ((await editor.save()).storeId) {
        await onChange();
        return false;
      }
      if (payWith && !charged && !((await mayPay()) && (await isAsShown(payWith)))) return false;
      setStep('stepCharge');
      return true;
    },
    // Also after a refusal: the free store may have been used up elsewhere.
    send: () => chargeDraft(id, charged ? undefined : payWith).finally(invalidateZibboAiStatus),
    // Whoever has left would take the store for made once it is paid.
    toldAs: {
      done: strings.notYetOnline,
      refused: strings.notYetOnline,
      unknown: payWith ? undefined : strings.notYetOnline,
    },
    onDone: () => {
      setCharged((before) => before ?? payWith ?? FREE);
      creation.submit();
    },
    onRefused: fail,
  });
  // Also after an unknown end, the draft tells whether it is paid.
  useOnPayment(() => {
    if (!creation.busy) setStep((now) => (now === 'stepCharge' ? undefined : now));
    return onChange();
  });

  return {
    step,
    error,
    charged,
    busy: charge.busy || creation.busy,
    run() {
      setError(undefined);
      charge.pay();
    },
  };
}
