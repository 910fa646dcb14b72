import { useState } from 'react';

import { isRefusal, mayStillRun } from '@/core/http/readFailure';
import { usePayment } from '@/core/payment/usePayment';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { MINUTE_MS } from '@/lib/durations';
import { useLastPresent } from '@/lib/useLastPresent';
import { withoutAt } from '@/money/balance/client/WalletTransfers';
import { RecipientField } from '@/money/balance/transfer/RecipientField';
import { useRecipient } from '@/money/balance/transfer/useRecipient';
import type { GiftCard } from '@/money/giftCards/GiftCard';
import { GiftCards } from '@/money/giftCards/GiftCards';
import { giftMoney } from '@/money/giftCards/giftMoney';
import { giftStrings } from '@/money/giftCards/giftStrings';
import { alertGiftError } from '@/money/giftCards/store/alertGiftError';
import { BigButton } from '@/ui/buttons/BigButton';
import { cs } from '@/ui/checkout/cs';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { Form } from '@/ui/screen/Form';
import { toast } from '@/ui/toast';

const MIN_NAME_LENGTH = 2;

/** How long after a broken line the server may still move a card. */
const STILL_MOVED_MS = 2 * MINUTE_MS;

interface Offer {
  /** Empty once it may be either of two. */
  name: string;
  until: number;
}

/**
 * A card that the member no longer has has gone, whatever became of the answer. `offered` holds who was to get a card
 * when nobody could tell: it may be theirs.
 */
async function give(cardId: string, name: string, offered: Map<string, Offer>) {
  try {
    await GiftCards.gift(cardId, name);
  } catch (error) {
    const last = offered.get(cardId);
    const earlier = last && Date.now() < last.until ? last : undefined;
    // A repeat is refused because the first try has moved the card.
    if (isRefusal(error) && !earlier) throw error;
    const left = await GiftCards.mine().catch(() => undefined);
    const isGone = left && !left.cards.some(({ id }) => id === cardId);
    const first = earlier?.name ?? name;
    if (isGone && first === name) return;
    // Where it is still there, only a slow server can have moved it since, and whoever takes it later is not its receiver.
    const isOpen = !left || isGone || mayStillRun(error);
    const isKnown = first === name || isRefusal(error);
    offered.set(cardId, {
      name: isKnown ? first : '',
      until: isOpen ? Infinity : Date.now() + STILL_MOVED_MS,
    });
    throw error;
  }
}

interface Props {
  /** The sheet is open while there is one. */
  card: GiftCard | undefined;
  onClose: () => void;
  onSent: () => unknown;
}

/** Moves a card to another member, for good. */
export function SendSheet({ card, onClose, onSent }: Props) {
  const s = usePack(giftStrings);
  const last = useLastPresent(card);
  const choice = useRecipient();
  const [offered] = useState(() => new Map<string, Offer>());
  const name = choice.recipient?.username ?? withoutAt(choice.query.trim()).trim();

  const gift = usePayment({
    what: ['gift-card-sent', last?.id],
    terms: name,
    confirm: async () => {
      if (name.length >= MIN_NAME_LENGTH) return choice.isStillSame();
      toast.show(s.enterUsername);
      return false;
    },
    async send() {
      if (last) await give(last.id, name, offered);
      return name;
    },
    onDone(receiver) {
      toast.show(fill(s.sent, { name: receiver }), toast.LONG);
      choice.type('');
      onClose();
      void onSent();
    },
    onRefused: (error) => alertGiftError(error, s.sendFailed),
  });

  const { busy } = gift;

  return (
    <Sheet
      visible={card !== undefined}
      eyebrow={last && `${s.giftCard} · ${last.code}`}
      title={last && fill(s.sendTitle, { amount: giftMoney(last.balance, last.currency) })}
      closeOnDrag={!busy}
      onClose={() => {
        if (busy) return;
        choice.type('');
        onClose();
      }}
    >
      <View style={styles.form}>
        <Text style={cs.body}>{s.sendText}</Text>
        <Form sending={gift}>
          <RecipientField choice={choice} />
          <BigButton icon="gift" title={s.sendGift} loading={busy} onPress={gift.pay} />
        </Form>
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({ form: { gap: 14, paddingBottom: 16 } });
