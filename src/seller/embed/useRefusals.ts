import { useState } from 'react';

import { getPack } from '@/i18n/usePack';
import type { Id } from '@/lib/sameId';
import { useIsMounted } from '@/lib/useIsMounted';
import { showAlert } from '@/platform/alert';
import { fetchSellerGate, type SellerGate } from '@/seller/gate/fetchSellerGate';
import type { GateMode } from '@/seller/gate/gateDialog';
import { gateModeOf, gateOf, gateReason } from '@/seller/gate/gateReason';
import { sellerFileStrings } from '@/seller/products/form/digital/sellerFileStrings';
import { productFormStrings } from '@/seller/products/form/productFormStrings';
import { useSheet } from '@/ui/overlays/useSheet';
import { toast } from '@/ui/toast';

import type { Refusal } from './refusalOf';
import { refusalWords } from './refusalWords';

/** The store that a refused product is for. */
export interface RefusedStore {
  id?: Id;
  name?: string;
}

/** Answers what the server refuses to put on sale, wherever that is done. `RefusalDialogs` draws what that opens. */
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

  /** Also gives the reason in a few words, for whoever is not there to see the dialog. */
  async function answerGate(code: string, isStillHere = isMounted): Promise<string> {
    const read = (await fetchSellerGate()) ?? gateOf(code);
    setGate({ mode: gateModeOf(code), gate: read });
    if (isStillHere()) gateDialog.open();
    return gateReason(code, read);
  }

  function tellPending(pending?: RefusedStore) {
    setStore(pending);
    pendingSheet.open();
  }

  function openOrigin(lacking?: RefusedStore) {
    setStore(lacking);
    originSheet.open();
  }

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

  async function answer(refusal: Refusal, otherwise: string, refused?: RefusedStore) {
    if (refusal.kind === 'gate') await answerGate(refusal.code);
    else if (refusal.kind === 'storePending') tellPending(refused);
    // A personal listing has no store that could be given one.
    else if (refusal.kind === 'address' && refused?.id !== undefined) {
      // The sheet goes with the form, and whoever has left that hears of it from the kit.
      if (isMounted()) askStoreAddress(refused);
    } else toast.show(refusalWords(refusal, otherwise), toast.LONG);
  }

  return { answer, answerGate, tellPending, openOrigin, store, gate, gateDialog, originSheet, pendingSheet };
}
