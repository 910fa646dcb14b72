import { useIsFocused } from '@react-navigation/native';

import { usePack } from '@/i18n/usePack';
import type { CartItem } from '@/market/cart/CartItem';
import { imageOf, unitPrice } from '@/market/cart/cartRules';
import { ItemThumb } from '@/market/cart/ItemThumb';
import { checkoutStrings } from '@/market/checkout/checkoutStrings';
import { ChoiceRow } from '@/market/checkout/ChoiceRow';
import { type DhlProduct, dhlPrice } from '@/market/checkout/client/CheckoutAddressData';
import { isVideoUrl } from '@/market/product/productRules';
import { toUsd } from '@/money/region/fiat';
import { useRates } from '@/money/region/useRates';
import { VideoPlayer } from '@/platform/video/VideoPlayer';
import { cs } from '@/ui/checkout/cs';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { StyleSheet, Text, View } from '@/ui/primitives';

import { TokenPrice } from './TokenPrice';

const PICTURE_SIZE = 72;

interface Props {
  data: CartItem;
  options: DhlProduct[];
  chosen: DhlProduct | undefined;
  onChoose: (option: DhlProduct) => void;
}

export function ShippingProductCard({ data, options, chosen, onChoose }: Props) {
  const strings = usePack(checkoutStrings);
  const rates = useRates();
  const isFocused = useIsFocused();
  const uri = imageOf(data);

  return (
    <FramedCard style={styles.card}>
      <View style={styles.product}>
        {uri && isVideoUrl(uri) ? (
          <VideoPlayer uri={uri} paused={!isFocused} loop muted mixWithOthers style={cs.thumb} />
        ) : (
          <ItemThumb uri={uri} size={PICTURE_SIZE} />
        )}
        <View style={styles.texts}>
          <Text numberOfLines={2} style={cs.name}>
            {data.product.name}
          </Text>
          <TokenPrice dollars={toUsd(unitPrice(data), data.product.currency, rates)} token={data.currency} />
        </View>
      </View>
      {data.shippingType !== 'Personal' && <Text style={cs.mute}>{strings.choosShipingMethod}</Text>}
      {options.map((option) => (
        <ChoiceRow
          key={option.productCode}
          title={option.productName ?? option.productCode}
          detail={<TokenPrice dollars={dhlPrice(option)} token={data.currency} />}
          checked={option.productCode === chosen?.productCode}
          onChoose={() => onChoose(option)}
        />
      ))}
    </FramedCard>
  );
}

const styles = StyleSheet.create({
  card: { gap: 8 },
  product: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 4 },
});
