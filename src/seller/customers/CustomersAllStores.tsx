/*
 * Lays out a fixed page from sample texts: a title, a search row, one customer and a sheet of
 * sorts. It loads nothing, and the only state is whether the sheet is open. The filter button of
 * the search row opens that sheet, and both buttons in the sheet's header close it. The sorts are
 * plain text, so pressing one changes nothing.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { sellerStrings } from '@/seller/kit/sellerStrings';
import { IconButton } from '@/ui/buttons/IconButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { Divider } from '@/ui/Divider';
import { Icon } from '@/ui/icons/Icon';
import { Avatar } from '@/ui/images/Avatar';
import { Sheet } from '@/ui/overlays/Sheet';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Typography } from '@/ui/text/Typography';

import { allStoresTexts } from './allStoresTexts';
import { customersStrings } from './customersStrings';
import { SearchFilter } from './SearchFilter';

/** A sample of the customers' page, without data. The working one is `Customers`. */
export function CustomersAllStores() {
  const { cancel, close } = useStrings();
  const { customers } = usePack(sellerStrings);
  const { sortedBy, chat } = usePack(customersStrings);
  // The rest pattern leaves the six sorts once the row's two texts are taken out. A further text
  // added to the pack would therefore appear in the sheet as a sort, unless it is taken out here
  // too. The sheet uses each text as its key, so they must differ from one another.
  const { name, summary, ...sorts } = usePack(allStoresTexts);
  const sorting = useSheet();

  // `fillter` leaves a single button beside the search field, and its press arrives through
  // `onPressFillter`.
  return (
    <BrandScreen
      middle={
        <View style={styles.title}>
          <Typography role="heading" variant="title">
            {customers}
          </Typography>
          <Icon name="chevron-down" />
        </View>
      }
    >
      <SearchFilter fillter onPressFillter={sorting.open} />
      <ListRow
        title={name}
        subtitle={summary}
        leading={<Avatar />}
        action={<IconButton icon="message-square" label={chat} />}
      />
      <Divider />
      <Sheet
        {...sorting.props}
        title={sortedBy}
        leading={<TextButton title={cancel} onPress={sorting.close} />}
        right={<IconButton icon="chevron-down" label={close} onPress={sorting.close} />}
        contentStyle={styles.sorts}
      >
        {Object.values(sorts).map((sort) => (
          <Typography key={sort}>{sort}</Typography>
        ))}
      </Sheet>
    </BrandScreen>
  );
}

const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  sorts: { gap: 16, paddingVertical: 8 },
});
