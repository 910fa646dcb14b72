/*
 * Lists the member's bitcoin invoices in a sheet, under a short explanation. The load belongs to
 * the parent, so a reload there reaches the open list without any step here. `Loaded` hands over
 * the list once it is there.
 */
import { usePack } from '@/i18n/usePack';
import type { Load } from '@/lib/useLoad';
import type { BtcInvoice } from '@/money/payments/bitcoin/BtcInvoice';
import { btcStrings } from '@/money/payments/bitcoin/btcStrings';
import { FlashList } from '@/platform/FlashList';
import { BtcLogo } from '@/ui/marks/BtcLogo';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet, View } from '@/ui/primitives';
import { EmptyState } from '@/ui/states/EmptyState';
import { Loaded } from '@/ui/states/Loaded';
import { Typography } from '@/ui/text/Typography';

import { BtcHistoryRow } from './BtcHistoryRow';

interface Props {
  visible: boolean;
  invoices: Load<BtcInvoice[]>;
  onClose: () => void;
}

/**
 * `sheet` carries `visible` and `onClose` straight on. The sheet's own scrolling is off because
 * `FlashList` scrolls by itself: inside another scroll view it could no longer tell which rows are
 * in sight. The list is neither filtered nor sorted here, so unpaid invoices appear too.
 */
export function BtcHistorySheet({ invoices, ...sheet }: Props) {
  const s = usePack(btcStrings);
  return (
    <Sheet {...sheet} title={s.btcHistoryTitle} scroll={false}>
      <View style={styles.intro}>
        <BtcLogo size={30} />
        <Typography variant="caption" style={styles.introText}>
          {s.btcHistoryText}
        </Typography>
      </View>
      <Loaded source={invoices}>
        {(list) => (
          <FlashList
            data={list}
            keyExtractor={({ id }) => id}
            renderItem={({ item }) => <BtcHistoryRow invoice={item} />}
            ListEmptyComponent={<EmptyState icon="inbox" title={s.btcHistoryEmpty} />}
          />
        )}
      </Loaded>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  intro: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingBottom: 12 },
  introText: { flex: 1 },
});
