/*
 * Shows the seller of a product as one row with two separate actions: pressing the row opens the
 * store, and the button at its end starts a chat. The chat itself belongs to the parent, which
 * passes in the handler and the busy flag.
 */
import { usePack } from '@/i18n/usePack';
import { useTurn } from '@/lib/useTurn';
import { StoreLogo } from '@/market/catalogue/rows/StoreLogo';
import { fixedTexts } from '@/market/product/fixedTexts';
import { productStrings } from '@/market/product/productStrings';
import type { StoreRecord } from '@/market/store/StoreRecord';
import { openStore } from '@/navigation/openStore';
import { IconButton } from '@/ui/buttons/IconButton';
import { Card } from '@/ui/Card';
import { VerifiedTick } from '@/ui/marks/VerifiedTick';
import { StyleSheet } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';

interface Props {
  store: StoreRecord | undefined;
  loading: boolean;
  isOpeningChat: boolean;
  onChat: () => void;
}

export function SellerCard({ store, loading, isOpeningChat, onChat }: Props) {
  const strings = usePack(productStrings);
  // Hooks must run on every render, so this comes before the early return for a missing store.
  useTurn(loading);
  // An absent store draws nothing, whether it is still loading or could not be had.
  if (!store) return null;

  return (
    <Card style={styles.card}>
      <ListRow
        title={store.name}
        subtitle={strings.visitStore}
        leading={<StoreLogo store={store} size={44} />}
        badges={store.isverifyByAdmin && <VerifiedTick />}
        onPress={() => openStore(store.id)}
        action={
          <IconButton
            icon="message-circle"
            label={fixedTexts.contactSeller}
            variant="soft"
            size={20}
            loading={isOpeningChat}
            onPress={onChat}
          />
        }
      />
    </Card>
  );
}

const styles = StyleSheet.create({ card: { paddingVertical: 4 } });
