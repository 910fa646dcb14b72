import { useSeason } from '@/config/season/season';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { COVER_RATIO, GiftCardCover } from './GiftCardCover';
import { HalloweenGiftCover } from './HalloweenGiftCover';

interface Props {
  image?: string;
  /** As it is to be read. */
  amount: string;
  bonusPercent?: number;
  /** A card of that edition keeps its cover after the season. */
  isHalloween?: boolean;
  radius: number;
  border?: number;
  shadow?: number;
  label?: string;
}

/** A card's picture, or the drawn cover of Halloween. Without a picture the amount stands on a plain card. */
export function GiftFace({ image, amount, bonusPercent, isHalloween, radius, border, shadow, label }: Props) {
  const season = useSeason();
  if (isHalloween || season === 'halloween')
    return <HalloweenGiftCover amount={amount} bonusPercent={bonusPercent} radius={radius} />;
  return (
    <GiftCardCover
      uri={image}
      radius={radius}
      border={border}
      shadow={shadow}
      accessibilityLabel={label}
      fallback={
        <View style={[styles.plain, { borderRadius: radius }]}>
          <Text numberOfLines={1} style={styles.text}>
            {bonusPercent ? `+${bonusPercent}%` : amount}
          </Text>
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  plain: {
    aspectRatio: COVER_RATIO,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: P.edge,
    backgroundColor: P.surfaceAlt,
  },
  text: { fontFamily: fonts.Anton, fontSize: 26, lineHeight: 36, color: P.accent },
});
