/*
 * Draws one product in the seller's list, with its picture, stock, store and status, and passes
 * taps on to the parent. A tap on the texts edits, the dots open further actions, and a picture
 * can be tapped only if it is a video. Such a video plays while the card is in view and its screen
 * has the focus.
 */
import { useIsFocused } from '@react-navigation/native';
import { compact } from 'es-toolkit';

import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import type { ReadableStore } from '@/lib/createStore';
import { useStore } from '@/lib/useStore';
import { coverOf, isAuctionOver } from '@/market/product/productRules';
import { sb } from '@/seller/kit/sb';
import { SellerPill, type SellerPillTone } from '@/seller/kit/SellerPill';
import { isVideoMedium, MediumView } from '@/seller/products/MediumView';
import type { SellerProduct } from '@/seller/products/SellerProduct';
import { useStockText } from '@/seller/products/useStockText';
import { IconButton } from '@/ui/buttons/IconButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, Text, View } from '@/ui/primitives';

import { productListStrings } from './productListStrings';

/**
 * Keyed by the status as it is shown; one that is not listed here gets the tone 'soft'.
 */
const TONES: Record<string, SellerPillTone> = { Active: 'done', Archived: 'red' };

interface Props {
  item: SellerProduct;
  /** The products in view. Only a video follows them, and plays only there. */
  inView: ReadableStore<string[]>;
  /** Something is being done to it. */
  busy: boolean;
  onEdit: (product: SellerProduct) => void;
  onWatch: (product: SellerProduct) => void;
  onMore: (product: SellerProduct) => void;
}

export function SellerProductCard({ item, inView, busy, onEdit, onWatch, onMore }: Props) {
  const strings = usePack(productListStrings);
  const cover = coverOf(item);
  // The first of the gallery wins over the cover, and with neither the medium stays undefined and
  // counts as no video.
  const medium = item.gallery[0] ?? (cover ? { url: cover } : undefined);
  const isVideo = medium !== undefined && isVideoMedium(medium);
  // Boils the shared list of ids down to one boolean for this card. For a photo it is false
  // whatever is in view, so scrolling does not change it.
  const isInView = useStore(inView, (ids) => isVideo && ids.includes(item.id));
  // A screen covered by another stays mounted in the navigator, so being in view is not enough and
  // a video would play on behind it.
  const isFocused = useIsFocused();
  const stock = useStockText(strings.available)(item);
  // 'ALL' is no status to show, so the verification status takes its place; any other value is
  // shown as it is.
  const known = item.status === 'ALL' ? item.verificationStatus : item.status;
  // An auction that is over must not read as 'Active', so it gets no pill. One that is 'Archived'
  // keeps its red pill even then.
  const status = isAuctionOver(item) && known === 'Active' ? undefined : known;
  // Made once and used in both branches below, bare or inside the touchable, so that a photo does
  // not answer to taps.
  const picture = <MediumView medium={medium} plays={isInView && isFocused} style={styles.picture} />;

  return (
    <View style={[sb.card, styles.card]}>
      {isVideo ? (
        <Touchable
          accessibilityLabel={fill(strings.watch, { name: item.name })}
          onPress={() => onWatch(item)}
        >
          {picture}
        </Touchable>
      ) : (
        picture
      )}
      <Touchable onPress={() => onEdit(item)} style={styles.texts}>
        <Text numberOfLines={2} style={sb.title}>
          {item.name}
        </Text>
        <Text numberOfLines={2} style={sb.meta}>
          {compact([stock, item.store?.name]).join(' • ')}
        </Text>
        {status ? <SellerPill label={status} tone={TONES[status] ?? 'soft'} /> : null}
      </Touchable>
      <IconButton
        icon="more-horizontal"
        label={fill(strings.actionsFor, { name: item.name })}
        loading={busy}
        hitSlop={10}
        style={styles.more}
        onPress={() => onMore(item)}
      />
    </View>
  );
}

/**
 * The texts take the width that the picture and the dots leave, and cut off at two lines each, so
 * a long name cannot push the dots out of the card.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 },
  picture: { width: 84, height: 84, borderRadius: 12, overflow: 'hidden' },
  texts: { flex: 1, gap: 5 },
  // Its dots stand where the card's content ends, and the name has more room.
  more: { marginEnd: -10 },
});
