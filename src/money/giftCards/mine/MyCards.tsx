/*
 * Lists the member's gift cards and runs the two sheets for giving one away, by link or straight
 * to a member. One sheet of each kind serves the whole list, opened by the state set from a card's
 * buttons. The cards belong to the parent, which is told through onChanged when they may be out of
 * date.
 */
import { useState } from 'react';

import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import type { GiftCard } from '@/money/giftCards/GiftCard';
import { giftStrings } from '@/money/giftCards/giftStrings';
import type { TokenRates } from '@/money/region/TokenRates';
import { SectionTitle } from '@/ui/checkout/SectionTitle';
import { StyleSheet, View } from '@/ui/primitives';
import { EmptyState } from '@/ui/states/EmptyState';

import { MyCard } from './MyCard';
import { SendSheet } from './SendSheet';
import { ShareSheet } from './ShareSheet';

interface Props {
  cards: readonly GiftCard[];
  rates: TokenRates | null;
  onChanged: () => unknown;
}

export function MyCards({ cards, rates, onChanged }: Props) {
  const s = usePack(giftStrings);
  // Only the id is kept, so the sheet follows the current list: once a reload drops the card,
  // shared becomes undefined.
  const [sharedId, setShared] = useState<string>();
  // Here the whole card is kept, because a card that has been sent leaves the list while its sheet
  // may still have the outcome to tell.
  const [sent, setSent] = useState<GiftCard>();

  // Somebody may claim it while its sheet is open.
  const shared = cards.find(({ id }) => id === sharedId);

  function endSharing() {
    setShared(undefined);
    // Somebody may have claimed it meanwhile.
    void onChanged();
  }

  return (
    <View>
      <SectionTitle eyebrow={fill(s.total, { n: cards.length })} title={s.myCards} />
      {cards.length === 0 && (
        <EmptyState icon="credit-card" title={s.noCards} subtitle={s.noCardsHint} style={styles.empty} />
      )}
      <View style={styles.cards}>
        {cards.map((card) => (
          <MyCard
            key={card.id}
            card={card}
            rates={rates}
            onShare={() => setShared(card.id)}
            onSend={() => setSent(card)}
          />
        ))}
      </View>
      <ShareSheet card={shared} onClose={endSharing} onFailed={onChanged} />
      <SendSheet card={sent} onClose={() => setSent(undefined)} onSent={onChanged} />
    </View>
  );
}

const styles = StyleSheet.create({
  empty: { paddingVertical: 24 },
  cards: { gap: 12 },
});
