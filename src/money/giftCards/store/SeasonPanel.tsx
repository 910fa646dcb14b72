/*
 * Draws the framed panel of a Halloween or Black Friday edition. The words come from
 * `editionTexts`, where a line that does not apply is falsy and is left out here. The panel can
 * report its position upwards, which lets the page scroll to it and then light up its border.
 */
import { BLACK_FRIDAY_GOLD, HALLOWEEN_ORANGE } from '@/config/season/season';
import { useBlackFridayStrings, useHalloweenStrings } from '@/config/season/seasonTexts';
import type { GiftEdition, GiftProduct } from '@/money/giftCards/GiftCatalog';
import { cs } from '@/ui/checkout/cs';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { isDarkTheme } from '@/ui/theme/P';

import { editionTexts } from './editionTexts';

/**
 * The keys are also the values that `season` may take, so a new season needs an entry here and in
 * the text colours.
 */
const ACCENTS = { halloween: HALLOWEEN_ORANGE, blackFriday: BLACK_FRIDAY_GOLD };
/** On a light surface the accents themselves are too pale to read. */
const TEXT_COLORS = isDarkTheme() ? ACCENTS : { halloween: '#B23C07', blackFriday: '#80600F' };

interface Props {
  season: keyof typeof ACCENTS;
  edition: GiftEdition;
  products: readonly GiftProduct[];
  /**
   * Not enough by itself: the page gives the same flag to both panels, and only the one that also
   * has `onPlace` gets the thick border.
   */
  flashes: boolean;
  /** Told where the panel stands on the page. */
  onPlace?: (y: number) => void;
}

export function SeasonPanel({ season, edition, products, flashes, onPlace }: Props) {
  // Both packs are read whatever the season is, since hooks may not be called conditionally.
  const hw = useHalloweenStrings();
  const bf = useBlackFridayStrings();
  const { title, offer, notice, left, treat, gift } = editionTexts(season, edition, products, { hw, bf });
  const color = TEXT_COLORS[season];

  return (
    <View onLayout={({ nativeEvent }) => onPlace?.(nativeEvent.layout.y)} style={styles.place}>
      <FramedCard
        style={[styles.panel, flashes && onPlace && { borderColor: ACCENTS[season], borderWidth: 4 }]}
      >
        <Text role="heading" style={[cs.anton, styles.title, { color }]}>
          {title}
        </Text>
        {offer && <Text style={cs.body}>{offer}</Text>}
        {notice && <Text style={cs.name}>{notice}</Text>}
        {left && <Text style={[styles.left, { color }]}>{left}</Text>}
        {treat && <Text style={cs.body}>{treat}</Text>}
        {gift && <Text style={cs.body}>{gift}</Text>}
      </FramedCard>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { marginBottom: 16 },
  panel: { gap: 6 },
  title: { fontSize: 20, lineHeight: 28 },
  left: { fontFamily: fonts.Mono, fontSize: 12, lineHeight: 18 },
});
