/*
 * Draws a cart icon with the given count as its badge; it reads no cart itself, so the caller must
 * pass a current number.
 */
import { usePack } from '@/i18n/usePack';
import { exploreStrings } from '@/market/partner/explore/exploreStrings';
import { IconButton } from '@/ui/buttons/IconButton';

interface Props {
  count: number;
  onPress: () => void;
}

export function CartButton({ count, onPress }: Props) {
  const { shopCartOpen } = usePack(exploreStrings);
  return (
    <IconButton icon="shopping-cart" variant="soft" label={shopCartOpen} badge={count} onPress={onPress} />
  );
}
