/*
 * Draws a payment card on the shared frame, with either its full number or a mask ending in the
 * last four digits. The printed words come from a small table here instead of the app's
 * translations. Two states are laid on top and can occur together: a dimmed face for a card that
 * is not active, and a veil with a stamp for one still to come.
 */
import type { ReactNode } from 'react';

import { useLanguage } from '@/i18n/appLanguage';
import type { BankCard } from '@/money/bank/client/BankCard';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';

import { CardFrame } from './CardFrame';
import { groupPan, mmYY } from './cardTexts';
import { FACE } from './FACE';

/** A card is printed in Italian or in English. */
const PRINT = {
  it: { virtual: 'VIRTUALE', debit: 'DEBITO', expires: 'Scadenza', soon: 'IN ARRIVO' },
  en: { virtual: 'VIRTUAL', debit: 'DEBIT', expires: 'Expires', soon: 'COMING SOON' },
};

interface Props {
  /**
   * Only what is printed is asked for, so a caller needs no complete card.
   */
  card: Pick<BankCard, 'type' | 'last4' | 'expMonth' | 'expYear'>;
  holder: string;
  /** The card is not active. */
  frozen: boolean;
  /** The full number; it is masked without. */
  pan?: string;
  badges?: ReactNode;
  /**
   * Passed on to the frame, which prints it under the number.
   */
  code?: string;
  /**
   * Takes the place of the printed word for the expiry.
   */
  expiryLabel?: string;
  comingSoon: boolean;
}

export function BankCardFace(props: Props) {
  const { card, holder, frozen, pan, badges, code, expiryLabel, comingSoon } = props;
  // Any language but Italian gets the English print.
  const print = PRINT[useLanguage() === 'it' ? 'it' : 'en'];
  // An empty `pan` counts as none, so a card ending in 1234 then shows twelve dots and 1234.
  return (
    <View role="group" aria-label="CorvantaPay card" style={frozen && styles.frozen}>
      <CardFrame
        grade={card.type === 'virtual' ? print.virtual : print.debit}
        number={pan ? groupPan(pan) : `••••  ••••  ••••  ${card.last4}`}
        code={code}
        holder={holder}
        end={{ label: expiryLabel ?? print.expires, value: mmYY(card) }}
      >
        <View style={styles.badges}>{badges}</View>
      </CardFrame>
      {comingSoon && (
        <View style={styles.veil}>
          <View style={styles.stamp}>
            <Text style={styles.stampText}>{print.soon}</Text>
          </View>
        </View>
      )}
    </View>
  );
}

/**
 * The veil ignores touches, so what lies under it can still be pressed. Its radius of 18 matches
 * the frame's corners.
 */
const styles = StyleSheet.create({
  frozen: { opacity: 0.55 },
  badges: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 6 },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 18,
    backgroundColor: 'rgba(0,0,0,0.6)',
    pointerEvents: 'none',
  },
  stamp: {
    paddingHorizontal: 18,
    paddingVertical: 8,
    borderWidth: 3,
    borderRadius: 8,
    borderColor: FACE.gold,
    transform: [{ rotate: '-14deg' }],
  },
  stampText: { fontFamily: fonts.Anton, fontSize: 24, lineHeight: 32, letterSpacing: 2, color: FACE.gold },
});
