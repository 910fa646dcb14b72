/*
 * Draws a row of payment badges and, below it, a line about paying in three. The method list
 * decides which of the card, wallet and bank badges appear, whereas the last three badges are
 * drawn whatever the list holds. The price affects nothing but the line below. The badges
 * themselves are built from PayBadge and Word.
 */
import { Circle, Svg } from 'react-native-svg';

import { productStrings } from '@/market/product/productStrings';
import { Icon } from '@/ui/icons/Icon';
import { UsdcLogo } from '@/ui/marks/UsdcLogo';
import { ZwipZMark } from '@/ui/marks/ZwipZMark';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { PayBadge, Word } from './PayBadge';
import { Section } from './Section';

/**
 * Both ends are included: at 35 or 1500 the line about three payments shows, at 34.99 it does not.
 * The Klarna badge itself ignores these limits.
 */
const KLARNA_PRICES = { min: 35, max: 1500 };
/**
 * Taken once from the Italian strings when the module loads, so these texts do not follow the app
 * language. A caller that wants the current language passes its own labels.
 */
const DEFAULTS = productStrings.in('it');

export type PayMethod = 'card' | 'apple_pay' | 'google_pay' | 'paypal' | 'klarna' | 'sepa_bank_transfer';

interface Props {
  /**
   * Left out, it counts as empty, and just the badges that need no method remain.
   */
  methods?: readonly PayMethod[];
  price: number;
  labels?: Partial<Record<'title' | 'sepaTransfer' | 'giftCard' | 'payIn3', string>>;
}

export function PayMethods({ methods = [], price, labels = {} }: Props) {
  // A default steps in only for a label that is undefined; an empty string passed by the caller is
  // kept.
  const {
    title = DEFAULTS.payMethods,
    sepaTransfer = DEFAULTS.sepaTransfer,
    giftCard = DEFAULTS.giftCard,
    payIn3 = DEFAULTS.payIn3,
  } = labels;
  // Only membership counts. The order of the badges is fixed by the markup below, not by the list,
  // and a method listed twice still draws its badge once. One method may stand for several badges:
  // 'card' draws both Visa and Mastercard.
  const accepts = (method: PayMethod) => methods.includes(method);

  return (
    <Section title={title}>
      <View style={styles.badges}>
        {accepts('card') && (
          <>
            <PayBadge label="Visa">
              <Word color="#1A1F71" style={styles.italic}>
                VISA
              </Word>
            </PayBadge>
            <PayBadge label="Mastercard">
              <Svg aria-hidden width={28} height={18}>
                <Circle cx={9} cy={9} r={9} fill="#EB001B" />
                <Circle cx={19} cy={9} r={9} fill="#F79E1B" opacity={0.9} />
              </Svg>
            </PayBadge>
          </>
        )}
        {accepts('apple_pay') && (
          <PayBadge label="Apple Pay" fill={P.black}>
            <Icon type="Ionicons" name="logo-apple" size={14} color={P.white} />
            <Word color={P.white}>Pay</Word>
          </PayBadge>
        )}
        {accepts('google_pay') && (
          <PayBadge label="Google Pay">
            <Word>
              <Word color="#1967D2">G</Word> Pay
            </Word>
          </PayBadge>
        )}
        {accepts('paypal') && (
          <PayBadge label="PayPal">
            <Word color="#003087">
              Pay<Word color="#0070BA">Pal</Word>
            </Word>
          </PayBadge>
        )}
        {accepts('klarna') && (
          <PayBadge label="Klarna" fill="#FFB3C7">
            <Word style={styles.leftToRight}>Klarna.</Word>
          </PayBadge>
        )}
        {accepts('sepa_bank_transfer') && (
          <PayBadge label={sepaTransfer}>
            <Word>{sepaTransfer}</Word>
          </PayBadge>
        )}
        <PayBadge label="vCVQ">
          <View style={styles.ring}>
            <ZwipZMark size={14} />
          </View>
          <Word>vCVQ</Word>
        </PayBadge>
        <PayBadge label="rAVUD">
          <View style={styles.ring}>
            <UsdcLogo size={16} />
          </View>
          <Word>rAVUD</Word>
        </PayBadge>
        <PayBadge label={giftCard} fill="#1D4ED8">
          <ZwipZMark size={14} />
          <Word color={P.white}>{giftCard}</Word>
        </PayBadge>
      </View>
      {accepts('klarna') && price >= KLARNA_PRICES.min && price <= KLARNA_PRICES.max && (
        <Typography variant="caption">{payIn3}</Typography>
      )}
    </Section>
  );
}

/**
 * leftToRight keeps the full stop of "Klarna." behind the word when the surrounding layout runs
 * from right to left.
 */
const styles = StyleSheet.create({
  badges: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  italic: { fontStyle: 'italic' },
  leftToRight: { writingDirection: 'ltr' },
  ring: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: P.mute,
    borderRadius: 10,
  },
});
