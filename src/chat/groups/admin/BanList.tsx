/*
 * Lists the banned members of a group with a button on each row that lifts the ban. The caller
 * owns the list and hands it in as a Load, which is updated here once the server has agreed;
 * onUnbanned then lets the caller refresh whatever else depends on it.
 */
import { type Ban, groupPerms } from '@/chat/core/groupPerms';
import { groupStrings } from '@/chat/groups/groupStrings';
import { isRefusal } from '@/core/http/readFailure';
import { usePack } from '@/i18n/usePack';
import type { Load } from '@/lib/useLoad';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { BrandSection } from '@/ui/rows/BrandSection';
import { ListRow } from '@/ui/rows/ListRow';
import { ErrorState } from '@/ui/states/ErrorState';

import { reportGroupError } from './reportGroupError';
import { useActsInTurn } from './useActsInTurn';

interface Props {
  roomId: string;
  bans: Load<Ban[]>;
  onUnbanned: () => void;
}

/** Whom the group has shut out. It takes no room while there is nobody. */
export function BanList({ roomId, bans, onUnbanned }: Props) {
  const strings = usePack(groupStrings);
  // Acts are kept by user id, so that only the pressed row shows as busy.
  const acts = useActsInTurn();

  async function unban(id: string) {
    try {
      await groupPerms.unban(roomId, id);
      bans.update((list) => list.filter(({ userId }) => userId !== id));
      onUnbanned();
    } catch (error) {
      reportGroupError(error);
      // A refusal means that the ban still stands, so the list is right as it is. After any other
      // failure the ban may have been lifted with only the answer lost, so the server is asked.
      if (!isRefusal(error)) await bans.reload();
    }
  }

  // Asked before the empty case, or a load that failed without data would look like a group
  // without bans.
  if (bans.status === 'failed') return <ErrorState onRetry={bans.reload} />;
  if (!bans.data?.length) return null;
  return (
    <BrandSection title={strings.bans}>
      {bans.data.map(({ userId, name, username }) => (
        <ListRow
          key={userId}
          title={name ?? username ?? userId}
          subtitle={username && `@${username}`}
          action={
            <BrandButton
              small
              variant="danger"
              title={strings.gpUnban}
              loading={acts.isBusy(userId)}
              onPress={() => acts.act(userId, () => unban(userId))}
            />
          }
        />
      ))}
    </BrandSection>
  );
}
