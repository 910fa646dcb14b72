/*
 * Draws one of the member's gift cards with its face, status, balance, code and expiry, and offers
 * to share or send it while it is unused. It keeps no state: the amounts come from the card, the
 * vCVQ value from the rates, and the two buttons hand over to the parent, which opens the sheets.
 */
import dayjs from 'dayjs';

import { useHalloweenStrings } from '@/config/season/seasonTexts';
import { dotted } from '@/core/format/dotted';
import { useLocale } from '@/i18n/appLanguage';
import { fill } from '@/i18n/fill';
import { localDate } from '@/i18n/localDate';
import { usePack } from '@/i18n/usePack';
import { CodeButton } from '@/money/giftCards/covers/CodeButton';
import { GiftFace } from '@/money/giftCards/covers/GiftFace';
import { type GiftCard, isUnused } from '@/money/giftCards/GiftCard';
import { asVcvq, giftMoney } from '@/money/giftCards/giftMoney';
import { giftStrings } from '@/money/giftCards/giftStrings';
import type { TokenRates } from '@/money/region/TokenRates';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { cs } from '@/ui/checkout/cs';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { Tag } from '@/ui/marks/Tag';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { statusLook } from './statusLook';

interface Props {
  card: GiftCard;
  rates: TokenRates | null;
  /**
   * Neither callback names the card, so the parent has to bind each pair to the card it renders.
   */
  onShare: () => void;
  onSend: () => void;
}

export function MyCard({ card, rates, onShare, onSend }: Props) {
  const s = usePack(giftStrings);
  const hw = useHalloweenStrings();
  const locale = useLocale();
  const { status, currency, balance, expiresAt, giftedFrom } = card;
  // Every amount on the card goes through here and so appears in the card's own currency, apart
  // from the vCVQ line.
  const money = (amount: number) => giftMoney(amount, currency);
  const { label, tone } = statusLook(status);
  // Yields the date itself or something falsy. Validity alone is not enough, because
  // dayjs(undefined) means the present moment and is valid; a missing date would then be printed
  // as today. Null and unreadable text fail the check and lead to the text for no expiry.
  const expiry = dayjs(expiresAt).isValid() && expiresAt;
  // The second entry is falsy for a card that was not a gift, so dotted has to cope with such a
  // part.
  const meta = [
    expiry ? fill(s.expires, { date: localDate(expiry, locale).format('DD MMM YYYY') }) : s.noExpiry,
    giftedFrom && fill(s.giftFrom, { name: giftedFrom }),
  ];

  // Fading and buttons go by different tests: any status but active fades the card, while isUnused
  // alone decides whether it can be given away.
  return (
    <FramedCard style={[styles.card, status !== 'active' && styles.inactive]}>
      <GiftFace
        image={card.image}
        amount={money(balance)}
        isHalloween={card.theme === 'halloween'}
        radius={12}
        shadow={0}
      />
      <View style={styles.head}>
        <Text style={cs.mono}>CORVANTA GIFT</Text>
        <Tag label={s[label]} tone={tone} />
      </View>
      <Text style={[cs.anton, styles.balance]}>{money(balance)}</Text>
      <Text style={[cs.body, styles.vcvq]}>{`= ${asVcvq(balance, currency, rates)}`}</Text>
      <Text style={cs.mute}>
        {fill(s.paidAndBonus, { paid: money(card.balancePaid), bonus: money(card.balanceBonus) })}
      </Text>
      <CodeButton code={card.code} />
      <Text numberOfLines={2} style={cs.mute}>
        {dotted(...meta)}
      </Text>
      {isUnused(card) && (
        <View style={styles.buttons}>
          <BrandButton
            small
            variant="secondary"
            icon="link"
            title={s.link}
            accessibilityLabel={hw('shareCta')}
            onPress={onShare}
          />
          <BrandButton small variant="secondary" icon="gift" title={s.gift} onPress={onSend} />
        </View>
      )}
    </FramedCard>
  );
}

const styles = StyleSheet.create({
  card: { gap: 2 },
  inactive: { opacity: 0.7 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginTop: 12 },
  balance: { fontSize: 30, lineHeight: 42 },
  vcvq: { color: P.accent },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 10 },
});
