/*
 * Shows one follower with two ways on: pressing the row opens that customer's orders, and the mail
 * button starts a chat through `onChat`.
 */
import { usePack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { IconButton } from '@/ui/buttons/IconButton';
import { Avatar } from '@/ui/images/Avatar';
import { ListRow } from '@/ui/rows/ListRow';

import { type Follower, nameOf } from './Follower';
import { followersStrings } from './followersStrings';

interface Props {
  follower: Follower;
  /**
   * The promise should last as long as the opening of the chat, since `useSubmit` is given it to
   * run.
   */
  onChat: (follower: Follower) => Promise<void>;
}

export function FollowerRow({ follower, onChat }: Props) {
  const strings = usePack(followersStrings);
  const name = nameOf(follower);
  // Each row has its own submit state, so only the button that was pressed shows as loading.
  const chat = useSubmit(() => onChat(follower));
  return (
    <ListRow
      title={name}
      subtitle={`@${follower.userName}`}
      leading={<Avatar uri={follower.avatarUrl} />}
      onPress={() => navigate(screens.customerOrders, { customerId: follower.id })}
      action={
        <IconButton
          icon="mail"
          label={`${strings.writeTo} ${name}`}
          loading={chat.busy}
          onPress={chat.submit}
        />
      }
      style={{ marginHorizontal: 20 }}
    />
  );
}
