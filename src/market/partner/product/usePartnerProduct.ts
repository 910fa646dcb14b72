import { useState } from 'react';

import { useLanguage } from '@/i18n/appLanguage';
import { useLastPresent } from '@/lib/useLastPresent';
import { useLoad } from '@/lib/useLoad';
import type { PartnerChoiceToBuy } from '@/market/partner/cart/PartnerCartLine';
import { shopifyProduct } from '@/market/partner/client/partnerCatalogueApi';
import type { PartnerProduct, PartnerVariant, SelectedOption } from '@/market/partner/client/PartnerProduct';

const toBuy = (
  product: PartnerProduct,
  { id, image, ...price }: PartnerVariant,
  choice: string,
): PartnerChoiceToBuy => ({
  ...price,
  productId: product.id,
  variantId: id,
  title: product.title,
  image: image || (product.media[0] ?? null),
  shopName: product.shopName,
  choice,
  siteUrl: product.url,
});

/** A product and the version of it that the member has put together. Mount anew for each product. */
export function usePartnerProduct(id: string, country: string) {
  const lang = useLanguage();
  const [selected, setSelected] = useState<SelectedOption[]>([]);
  const source = useLoad(['partner-product', id, country, lang, selected], (signal) =>
    shopifyProduct({ id, country, lang, selected }, signal),
  );
  // The last answer stays while the server finds the version for a new choice.
  const product = useLastPresent(source.data);
  const valueOf = (name: string) => selected.find((option) => option.name === name)?.value;
  const missing = (product?.options ?? []).filter(({ name, values }) => values.length > 1 && !valueOf(name));
  const { variant } = source.data ?? {};

  return {
    source,
    product,
    variant: variant ?? product?.variant,
    valueOf,
    missing,
    /** Missing until every option is chosen and the server has this version. */
    item:
      source.data && variant && missing.length === 0
        ? toBuy(source.data, variant, selected.map(({ value }) => value).join(' / '))
        : undefined,
    /** The server looks for the version that was just chosen. */
    isMatching: source.status === 'loading' && missing.length === 0,
    isSoldOut: source.status === 'ready' && missing.length === 0 && !variant,
    /** The chosen value again takes the choice back, which may be the only way to another version. */
    pick(name: string, value: string) {
      const others = selected.filter((option) => option.name !== name);
      setSelected(value === valueOf(name) ? others : [...others, { name, value }]);
    },
  };
}
