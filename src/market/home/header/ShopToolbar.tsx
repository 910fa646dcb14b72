/*
 * Lays out the top line of the shop: a menu button, a search field and the shortcuts. The text
 * belongs to the parent and each edit is passed straight back up, while the open state of the menu
 * is kept here by useSheet. Choosing to sell in that menu switches the member to the seller side.
 */
import { enterSellerMode } from '@/core/store/switchSide';
import { usePack } from '@/i18n/usePack';
import { ShopShortcuts } from '@/market/catalogue/list/ShopShortcuts';
import { homeStrings } from '@/market/home/homeStrings';
import { IconButton } from '@/ui/buttons/IconButton';
import { SearchInput } from '@/ui/list/SearchInput';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, View } from '@/ui/primitives';

import { ZibboShopMenu } from './ZibboShopMenu';

export function ShopToolbar({
  searchText,
  onSearchText,
}: {
  searchText: string;
  onSearchText: (text: string) => void;
}) {
  const strings = usePack(homeStrings);
  const menu = useSheet();

  return (
    <View style={styles.bar}>
      <IconButton icon="menu" label={strings.shopMenu} size={20} onPress={menu.open} />
      <View style={styles.field}>
        <SearchInput placeholder={strings.quickFind} value={searchText} onChangeText={onSearchText} />
      </View>
      <ShopShortcuts />
      <ZibboShopMenu visible={menu.visible} onClose={menu.close} onSell={enterSellerMode} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 4 },
  field: { flex: 1, marginEnd: 4 },
});
