/*
 * Presents a card right after its purchase: a heading with its value, its face, the code to copy
 * and a text on what comes next. It keeps no state and asks for nothing; the button hands over to
 * `onShowCards`.
 */
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { CodeButton } from '@/money/giftCards/covers/CodeButton';
import { GiftFace } from '@/money/giftCards/covers/GiftFace';
import type { GiftCard } from '@/money/giftCards/GiftCard';
import { giftMoney } from '@/money/giftCards/giftMoney';
import { giftStrings } from '@/money/giftCards/giftStrings';
import { BigButton } from '@/ui/buttons/BigButton';
import { cs } from '@/ui/checkout/cs';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { brand } from '@/ui/theme/brand';

/** A card that has just been bought. */
export function IssuedCard({ card, onShowCards }: { card: GiftCard; onShowCards: () => void }) {
  const s = usePack(giftStrings);
  // Taken from the card's balance and not from a price. The heading, the face and the framed panel
  // share this one text, so they can't disagree.
  const value = giftMoney(card.balance, card.currency);
  // Only `pending_kyc` changes the closing text; any other status reads as done. The code is shown
  // in both cases.
  return (
    <View style={styles.view}>
      <View>
        <Text style={brand.eyebrow}>{s.gcbDoneEyebrow}</Text>
        <Text role="heading" style={[cs.anton, styles.title]}>
          {fill(s.gcbDoneTitle, { value })}
        </Text>
      </View>
      <GiftFace image={card.image} amount={value} radius={16} border={3} shadow={4} />
      <FramedCard>
        <Text style={cs.mono}>CORVANTA GIFT</Text>
        <Text style={[cs.anton, styles.value]}>{value}</Text>
        <CodeButton code={card.code} />
      </FramedCard>
      <Text style={cs.body}>{card.status === 'pending_kyc' ? s.gcbDonePendingKyc : s.gcbDoneBody}</Text>
      <BigButton title={s.gcbDoneCta} onPress={onShowCards} />
    </View>
  );
}

const styles = StyleSheet.create({
  view: { gap: 14, paddingBottom: 16 },
  title: { fontSize: 24, lineHeight: 33 },
  value: { fontSize: 26, lineHeight: 36 },
});
