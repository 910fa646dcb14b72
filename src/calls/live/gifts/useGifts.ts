import Big from 'big.js';
import { useRef, useState } from 'react';

import { fetchGifts, fetchGiftSummary, sendGift } from '@/calls/live/liveApi';
import { liveStrings } from '@/calls/live/liveStrings';
import { codeText } from '@/core/http/codeText';
import { costsNoMore } from '@/core/payment/costsNoMore';
import { useOnPayment } from '@/core/payment/useOnPayment';
import { usePayment } from '@/core/payment/usePayment';
import { answerOr } from '@/core/sending/answerOr';
import { usePack } from '@/i18n/usePack';
import type { Id } from '@/lib/sameId';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useIsWatched } from '@/navigation/useIsWatched';
import { useOpeningKey } from '@/ui/overlays/useOpeningKey';
import { toast } from '@/ui/toast';

import type { LiveGift } from './LiveGift';

/** In the order in which they are looked for. */
const REFUSALS = {
  INSUFFICIENT: 'giftNoBalance',
  DAILY: 'giftDailyLimit',
  LIVE_ENDED: 'liveEnded',
} as const;

interface Options {
  visible: boolean;
  liveId: string;
  /** Only the ranking is wanted. */
  topOnly: boolean;
  onSent?: (gift: LiveGift) => void;
}

/** The gifts of a live and its ranking, read anew at each opening of the sheet, and the way to send one. */
export function useGifts({ visible, liveId, topOnly, onSent }: Options) {
  const strings = usePack(liveStrings);
  const opening = useOpeningKey(visible);
  const [selected, select] = useState<Id>();
  const summary = useLoad(opening ? ['live-summary', liveId, opening] : null, (signal) =>
    fetchGiftSummary(liveId, signal),
  );
  const catalog = useLoad(opening && !topOnly ? ['live-gifts', liveId, opening] : null, fetchGifts);
  useOnPayment(() => {
    // The next gift reads both anew and need not wait for them.
    void summary.reload();
    void catalog.reload();
  });
  // The prices and the balance may be of hours ago.
  useOnReturn(useIsWatched(), catalog.reload);

  const gift = catalog.data?.gifts.find(({ id }) => id === selected);
  /** What the viewer has once the gift is paid. */
  const left = useRef<Big>(undefined);
  async function readPrice() {
    const now = await fetchGifts();
    catalog.update(() => now);
    const price = now.gifts.find(({ id }) => id === selected)?.price;
    left.current = price === undefined ? undefined : new Big(now.balance).minus(price);
    return price;
  }

  const payment = usePayment({
    what: ['live-gift', liveId],
    terms: selected,
    // Nobody is asked before a gift goes out, and the call takes no price.
    confirm: () => costsNoMore({ shown: gift?.price, read: readPrice }),
    async send() {
      if (!gift) throw new Error('No gift is chosen');
      // The call takes no request id. Without an answer, the balance tells whether it was paid.
      const answer = await answerOr(sendGift(liveId, gift.id), async () => {
        const { balance } = await fetchGifts();
        return left.current?.eq(balance) ? { balance } : undefined;
      });
      onSent?.(gift);
      return answer;
    },
    onDone: ({ balance }) => balance !== undefined && catalog.update((now) => ({ ...now, balance })),
    onRefused: (error) => toast.show(codeText(error, strings, REFUSALS, 'within') ?? strings.giftFailed),
  });

  function send() {
    if (!gift || !catalog.data) return;
    // The last gift may have been paid, and only the balance can tell.
    if (catalog.error) {
      toast.show(strings.giftFailed);
      return void catalog.reload();
    }
    if (catalog.data.balance < gift.price) toast.show(strings.giftNoBalance);
    else payment.pay();
  }

  return { summary, catalog, gift, select, send, busy: payment.busy };
}
