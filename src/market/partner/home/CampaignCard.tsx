/*
 * Draws one section of the home as a card of fixed height and given width: title, subtitle,
 * products and a link to more. The layout decides the middle part: grid4 shows up to four small
 * tiles with prices, single one big tile with its details, and hero one big picture without text
 * below it. Presses on a product go to the caller, while the link opens the search through seeAll.
 */
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { Touchable } from '@/ui/buttons/Touchable';
import { cs } from '@/ui/checkout/cs';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { seeAll } from './homeActions';
import { HomeTile } from './HomeTile';
import type { PartnerHomeCard, PartnerHomeItem } from './PartnerHome';
import { partnerHomeStrings } from './partnerHomeStrings';

/**
 * Also the height of the loading frames, so the page does not jump when the cards replace them.
 */
export const CARD_HEIGHT = 392;
const PADDING = 14;
const GAP = 10;
const GRID_SIZE = 4;

interface Props {
  section: PartnerHomeCard;
  width: number;
  showDiscount: boolean;
  onItem: (item: PartnerHomeItem) => void;
}

export function CampaignCard({ section, width, showDiscount, onItem }: Props) {
  const strings = usePack(partnerHomeStrings);
  const { title, subtitle, items, layout, seeAllQuery, cta } = section;
  // Two tiles and a gap must fit inside the padding and the border of 1. For a width of 320: (320
  // - 28 - 10) / 2 = 141, less 1 is 140, and 2 × 140 + 10 = 290 is just the inner width. At 141
  // the second tile would wrap to the next line.
  const tileWidth = Math.floor((width - 2 * PADDING - GAP) / 2) - 1;
  // The props that both kinds of tile share, with the press bound to its own item.
  const tile = (item: PartnerHomeItem) => ({ item, showDiscount, onPress: () => onItem(item) });
  // Undefined for an empty list, in which case hero and single draw no tile.
  const [first] = items;

  // The link needs a seeAllQuery; its text is the section's cta, or the general string when that
  // is empty.
  return (
    <View style={[styles.card, { width }]}>
      <Text numberOfLines={2} style={cs.name}>
        {title}
      </Text>
      {subtitle ? (
        <Text numberOfLines={2} style={cs.mute}>
          {subtitle}
        </Text>
      ) : null}
      {layout === 'grid4' ? (
        <View style={styles.grid}>
          {items.slice(0, GRID_SIZE).map((item) => (
            <HomeTile
              key={item.id}
              {...tile(item)}
              detail="price"
              pictureStyle={{ width: tileWidth, height: Math.round(tileWidth * 0.72) }}
              style={{ width: tileWidth }}
            />
          ))}
        </View>
      ) : (
        first && (
          <HomeTile
            {...tile(first)}
            big
            detail={layout === 'single' ? 'all' : 'nothing'}
            pictureStyle={styles.fill}
            style={styles.fill}
          />
        )
      )}
      {seeAllQuery ? (
        <Touchable
          role="link"
          accessibilityLabel={fill(strings.zibboHomeOpenSectionA11y, { title })}
          onPress={() => seeAll(section)}
          style={styles.link}
        >
          <Text style={styles.linkText}>{`${cta || strings.zibboHomeSeeAll} ›`}</Text>
        </Touchable>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    height: CARD_HEIGHT,
    gap: 6,
    padding: PADDING,
    borderWidth: 1,
    borderColor: P.line,
    borderRadius: 16,
    backgroundColor: P.surface,
  },
  grid: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: GAP },
  fill: { flex: 1 },
  link: { minHeight: 32, justifyContent: 'center' },
  linkText: { ...cs.name, fontSize: 13, color: P.redText },
});
