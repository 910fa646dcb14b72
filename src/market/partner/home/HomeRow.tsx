/*
 * Draws one section of the home as a titled row of products that scrolls sideways. With a
 * seeAllQuery the title is a link that opens the search for it; without one it is a plain heading.
 * The products are tiles of a fixed size, and a press on one goes to the caller with its item.
 */
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { SideScroller } from '@/market/catalogue/rows/SideScroller';
import { Touchable } from '@/ui/buttons/Touchable';
import { cs } from '@/ui/checkout/cs';
import { StyleSheet, Text, View } from '@/ui/primitives';

import { seeAll } from './homeActions';
import { HomeTile } from './HomeTile';
import type { PartnerHomeItem, PartnerHomeSection } from './PartnerHome';
import { partnerHomeStrings } from './partnerHomeStrings';

/**
 * Width of the tile and both sides of its picture, so the text below wraps at the picture's edge.
 */
const TILE = 132;

interface Props {
  section: PartnerHomeSection;
  showDiscount: boolean;
  onItem: (item: PartnerHomeItem) => void;
}

export function HomeRow({ section, showDiscount, onItem }: Props) {
  const strings = usePack(partnerHomeStrings);
  const { title, subtitle, seeAllQuery, items } = section;
  // Built once and used in both branches below. The arrow appears only where a press on the title
  // leads somewhere.
  const heading = (
    <Text numberOfLines={1} style={[cs.anton, styles.title]}>
      {seeAllQuery ? `${title} ›` : title}
    </Text>
  );

  // The list key joins source and id, so equal ids from the two sources stay apart, as in
  // explore-7 and zibbo-7. The tiles get no detail and so show price, list price and title.
  return (
    <View style={styles.row}>
      {seeAllQuery ? (
        <Touchable
          role="link"
          accessibilityLabel={fill(strings.zibboHomeOpenSectionA11y, { title })}
          onPress={() => seeAll(section)}
          style={styles.heading}
        >
          {heading}
        </Touchable>
      ) : (
        <View role="heading" aria-label={title} style={styles.heading}>
          {heading}
        </View>
      )}
      {subtitle ? (
        <Text numberOfLines={1} style={[cs.mute, styles.subtitle]}>
          {subtitle}
        </Text>
      ) : null}
      <SideScroller
        data={items}
        keyExtractor={({ source, id }) => `${source}-${id}`}
        renderItem={({ item }) => (
          <HomeTile
            item={item}
            showDiscount={showDiscount}
            onPress={() => onItem(item)}
            pictureStyle={styles.picture}
            style={styles.tile}
          />
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { gap: 6 },
  heading: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 16 },
  title: { fontSize: 20, lineHeight: 27 },
  subtitle: { paddingHorizontal: 16 },
  tile: { width: TILE },
  picture: { width: TILE, height: TILE },
});
