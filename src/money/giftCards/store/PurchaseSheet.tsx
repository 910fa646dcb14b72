/*
 * Keeps the payment view and the bought card in one sheet. While there is an offer without a card,
 * the view runs the purchase and reports two things back: whether a payment is running, which
 * blocks closing, and the card that came out of it, which takes the view's place. Going off to top
 * up hides the sheet without dropping the offer.
 */
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useLastPresent } from '@/lib/useLastPresent';
import type { BalanceToken, WalletOfflineBalances } from '@/money/balance/client/WalletOffline';
import type { GiftCard } from '@/money/giftCards/GiftCard';
import type { GiftBankOrder } from '@/money/giftCards/GiftPurchase';
import { giftStrings } from '@/money/giftCards/giftStrings';
import type { TokenRates } from '@/money/region/TokenRates';
import { screens } from '@/navigation/screens';
import { Sheet } from '@/ui/overlays/Sheet';
import { useSheetTrip } from '@/ui/overlays/useSheetTrip';

import { IssuedCard } from './IssuedCard';
import { PurchaseView } from './PurchaseView';
import type { Offer } from './useOffer';

interface Props {
  offer: Offer | undefined;
  balances: WalletOfflineBalances | undefined;
  rates: TokenRates | null;
  onPayWith: (token: BalanceToken) => void;
  onClose: () => void;
  /** From the card that was just bought to the others. */
  onShowCards: () => void;
  onChanged: () => unknown;
  onBankOrder: (order: GiftBankOrder) => void;
}

/** Sells one priced card, and then shows it. */
export function PurchaseSheet({ offer, onClose, onShowCards, ...purchase }: Props) {
  const s = usePack(giftStrings);
  const trip = useSheetTrip();
  const [isPaying, setIsPaying] = useState(false);
  const [issued, setIssued] = useState<{ offerId: string; card: GiftCard }>();
  // Visibility follows `offer`, but the content is drawn from `last`.
  const last = useLastPresent(offer);
  // A card counts only for the opening it was bought in. Offer ids are made anew each time, so a
  // card kept under id A is ignored once offer B arrives, and nobody has to clear `issued`.
  const card = issued?.offerId === last?.id ? issued?.card : undefined;
  const close = () => {
    // `onDone` below gets the bare `onClose`, because the view calls it while its own submit is
    // still busy and this guard would swallow it.
    if (!isPaying) onClose();
  };

  return (
    <Sheet
      visible={offer !== undefined && !trip.isAway}
      closeOnDrag={!isPaying}
      label={s.giftCard}
      onClose={close}
      onHidden={trip.onHidden}
    >
      {last && !card && (
        <PurchaseView
          key={last.id}
          {...purchase}
          offer={last}
          onPaying={setIsPaying}
          onTopUp={() =>
            trip.leaveFor(screens.corvantaPayHome, { action: last.payWith === 'vCVQ' ? 'packages' : 'topup' })
          }
          onIssued={(bought) => setIssued({ offerId: last.id, card: bought })}
          onClose={close}
          onDone={onClose}
        />
      )}
      {card && <IssuedCard card={card} onShowCards={onShowCards} />}
    </Sheet>
  );
}
