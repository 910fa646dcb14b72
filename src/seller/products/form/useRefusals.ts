/*
 * Shows a seller why the server refused a product, as a toast, an alert, a sheet or a dialog.
 * `answer` picks by the refusal's kind, and its helpers put the store or the gate into state
 * before they open the overlay that reads it. Both sheets share the one `store`, so the latest
 * refusal decides whose name and id they get. The hook draws nothing itself and hands its state
 * back for that.
 */
import { useState } from 'react';

import { plainWords } from '@/core/sending/plainWords';
import { getPack } from '@/i18n/usePack';
import type { Id } from '@/lib/sameId';
import { useIsMounted } from '@/lib/useIsMounted';
import { showAlert } from '@/platform/alert';
import { fetchSellerGate, type SellerGate } from '@/seller/gate/fetchSellerGate';
import type { GateMode } from '@/seller/gate/gateDialog';
import { sellerStrings } from '@/seller/kit/sellerStrings';
import { useSheet } from '@/ui/overlays/useSheet';
import { toast } from '@/ui/toast';

import { sellerFileStrings } from './digital/sellerFileStrings';
import { productFormStrings } from './productFormStrings';
import { productFormTexts } from './productFormTexts';
import type { Refusal } from './refusalOf';

/** The store that a refused product is for. */
export interface RefusedStore {
  id?: Id;
  name?: string;
}

/** Answers what the server refuses of a new product. `RefusalDialogs` draws what that opens. */
export function useRefusals() {
  const isMounted = useIsMounted();
  const [store, setStore] = useState<RefusedStore>();
  const pendingSheet = useSheet();
  const originSheet = useSheet();
  const gateDialog = useSheet();
  const [gate, setGate] = useState<{ mode: GateMode; gate: SellerGate | null }>({
    mode: 'entry',
    gate: null,
  });

  // The gate is read first, so the dialog opens with its data in place; if the read fails, nothing
  // opens and the caller gets the rejection. The code 'SELLER_PRODUCT_LIMIT' gives the mode
  // 'limit', and any other gives 'entry'.
  async function answerGate(code: string) {
    const read = await fetchSellerGate();
    setGate({ mode: code === 'SELLER_PRODUCT_LIMIT' ? 'limit' : 'entry', gate: read });
    gateDialog.open();
  }

  function tellPending(pending?: RefusedStore) {
    // Without a store this clears the one left from an earlier refusal.
    setStore(pending);
    pendingSheet.open();
  }

  function openOrigin(lacking?: RefusedStore) {
    setStore(lacking);
    originSheet.open();
  }

  // Opens the origin sheet only from the alert's second button, so cancelling leaves `store` as it
  // was.
  function askStoreAddress(lacking?: RefusedStore) {
    const strings = getPack(productFormStrings);
    showAlert({
      title: strings.storeShipAddressNeededTitle,
      message: strings.storeShipAddressNeeded,
      buttons: [
        { text: getPack(sellerFileStrings).dfCancel, style: 'cancel' },
        { text: strings.storeShipAddressAdd, onPress: () => openOrigin(lacking) },
      ],
    });
  }

  // `otherwise` is the fallback wording for the last branch, where only a refusal of kind 'other'
  // passes on its own message. Only the gate is awaited; with an address the promise settles while
  // the alert is still waiting for a tap.
  async function answer(refusal: Refusal, otherwise: string, refused?: RefusedStore) {
    const texts = getPack(productFormTexts);
    if (refusal.kind === 'gate') await answerGate(refusal.code);
    else if (refusal.kind === 'storePending') tellPending(refused);
    else if (refusal.kind === 'address') {
      // The sheet goes with the form, and whoever has left that hears of it from the kit.
      if (isMounted()) askStoreAddress(refused);
    } else if (refusal.kind === 'tooLarge') toast.show(texts.tooLarge);
    else if (refusal.kind === 'skuTaken') toast.show(texts.skuTaken);
    else if (refusal.kind === 'notAllowed') toast.show(getPack(sellerStrings).notAllowed);
    else toast.show(plainWords(refusal.kind === 'other' ? refusal.message : undefined, otherwise));
  }

  return { answer, answerGate, tellPending, store, gate, gateDialog, originSheet, pendingSheet };
}
