/*
 * Draws a banner that opens the product search, in a full or a compact form. Both share the badge
 * and the title; compact takes a shorter text and smaller sizes and leaves out the arrow. It
 * navigates without a q, so the search opens empty, with its suggestions.
 */
import { forwardArrow } from '@/i18n/rtlFlip';
import { usePack } from '@/i18n/usePack';
import { exploreStrings } from '@/market/partner/explore/exploreStrings';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { Touchable } from '@/ui/buttons/Touchable';
import { cs } from '@/ui/checkout/cs';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

const SHOPIFY_GREEN = '#95BF47';

/** Opens the search of the outside shops. */
export function ShopifyExploreBanner({ compact = false }: { compact?: boolean }) {
  const strings = usePack(exploreStrings);
  // In each style list the later entry wins, so the compact styles state just what differs: gap
  // and padding go from 12 to 8, the badge from 40 to 28. The emoji and the arrow are hidden from
  // screen readers, for they add nothing to the texts.
  return (
    <Touchable
      onPress={() => navigate(screens.ShopifyExplore)}
      style={[styles.banner, compact ? styles.compact : styles.full]}
    >
      <View style={[styles.badge, compact && styles.smallBadge]}>
        <Text aria-hidden style={styles.bags}>
          🛍️
        </Text>
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={[cs.anton, styles.title, compact && styles.smallTitle]}>
          {strings.shopExploreTitle}
        </Text>
        <Text numberOfLines={2} style={cs.mute}>
          {compact ? strings.shopExploreBannerShort : strings.shopExploreBanner}
        </Text>
      </View>
      {!compact && (
        <Text aria-hidden style={cs.name}>
          {forwardArrow()}
        </Text>
      )}
    </Touchable>
  );
}

/**
 * Compact grows from a basis of 100 to fill what the country picker leaves in its wrapping row,
 * and moves to the next line when there is less. The badge stays round at 28, since its radius of
 * 20 is more than half of that.
 */
const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderWidth: 1,
    borderColor: P.line,
    borderRadius: 16,
    backgroundColor: P.surface,
  },
  compact: { flexGrow: 1, flexBasis: 100, gap: 8, padding: 8 },
  full: { marginHorizontal: 16 },
  badge: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: SHOPIFY_GREEN,
  },
  smallBadge: { width: 28, height: 28 },
  bags: { fontSize: 15 },
  texts: { flex: 1 },
  title: { fontSize: 16, lineHeight: 22 },
  smallTitle: { fontSize: 13, lineHeight: 18 },
});
