/*
 * Shows who asked for a refund and opens a chat with them in the name of the store. The request
 * supplies two ids: `userId` loads the profile and picks the partner of the chat, and `storeId`
 * fetches the store that writes.
 */
import { Fennik } from '@/core/api/Fennik';
import { cleanProfileUrl } from '@/core/format/urls';
import { readUser } from '@/core/user/User';
import { usePack } from '@/i18n/usePack';
import { readRecord } from '@/lib/read';
import { useLoad } from '@/lib/useLoad';
import { useSubmit } from '@/lib/useSubmit';
import type { RefundRequest } from '@/market/refunds/RefundRequest';
import { fetchStore } from '@/market/store/fetchStore';
import { openStoreChat, tellChatFailure } from '@/market/store/openStoreChat';
import { sb } from '@/seller/kit/sb';
import { IconButton } from '@/ui/buttons/IconButton';
import { Avatar } from '@/ui/images/Avatar';
import { StyleSheet, Text, View } from '@/ui/primitives';

import { refundsStrings } from './refundsStrings';

/** Who asks for the refund, and the way to write to them as the store. */
export function BuyerRow({ request: { userId, storeId } }: { request: RefundRequest }) {
  const { writeToBuyer } = usePack(refundsStrings);
  // The user sits two levels deep in the answer, under `data` and then `user`. Until it has
  // loaded, `buyer` is undefined and the row has no name to show, but the mail button works
  // already, as it needs only the ids.
  const { data: buyer } = useLoad(['buyer', userId], async () =>
    readUser(readRecord(readRecord(await Fennik.getUserById(userId)).data).user),
  );
  // `busy` disables the button while the chat is being opened, so a second tap cannot start
  // another.
  const { submit: write, busy } = useSubmit(
    () => openStoreChat(fetchStore(storeId), userId),
    (error) => tellChatFailure(error),
  );

  return (
    <View style={styles.row}>
      <Avatar uri={cleanProfileUrl(buyer?.avatarUrl)} size={40} />
      <Text numberOfLines={1} style={[sb.title, styles.name]}>
        {buyer?.username && `@${buyer.username}`}
      </Text>
      <IconButton icon="mail" label={writeToBuyer} disabled={busy} onPress={write} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { flex: 1 },
});
