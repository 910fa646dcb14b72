import type { ComponentProps } from 'react';

import { usePack } from '@/i18n/usePack';
import { sellerListStrings } from '@/seller/kit/sellerListStrings';
import { SellerSearchBar } from '@/seller/kit/SellerSearchBar';

interface Props extends Pick<
  ComponentProps<typeof SellerSearchBar>,
  'onChangeText' | 'onEndEditing' | 'onPressFilter'
> {
  searchText?: string;
  inputStyle?: ComponentProps<typeof SellerSearchBar>['style'];
}

/** The search of the seller's lists, with a filter button where there is something to open. */
export function SearchFilter2({ searchText, inputStyle, ...field }: Props) {
  const strings = usePack(sellerListStrings);
  return (
    <SellerSearchBar
      {...field}
      defaultValue={searchText}
      placeholder={strings.searchItems}
      style={inputStyle}
    />
  );
}
