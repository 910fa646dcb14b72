import { groupPerms, type Restriction } from '@/chat/core/groupPerms';
import { setGroupAdmin } from '@/chat/groups/groupChanges';
import { groupStrings } from '@/chat/groups/groupStrings';
import { fetchRoom } from '@/chat/info/roomChanges';
import type { RoomDetail } from '@/chat/room/history/RoomDetail';
import { isRefusal } from '@/core/http/readFailure';
import { answerOr } from '@/core/sending/answerOr';
import { getPack } from '@/i18n/usePack';
import { getStrings } from '@/i18n/useStrings';
import { confirmAlert } from '@/platform/confirmAlert';
import { toast } from '@/ui/toast';

import { fetchSeats, type GroupSeat, seatChanges } from './groupSeats';
import { reportGroupError } from './reportGroupError';
import { useActsInTurn } from './useActsInTurn';

export type SeatActs = ReturnType<typeof useSeatActs>;

function confirmBan(): Promise<boolean> {
  const strings = getPack(groupStrings);
  return confirmAlert({
    title: strings.gpBanTitle,
    message: strings.gpBanSub,
    cancelText: getStrings().cancel,
    confirmText: strings.gpBan,
    destructive: true,
  });
}

/** Without an answer: what holds for the member by now, if `body` has changed it. */
async function restrictionAfter(roomId: string, { id, user, restriction }: GroupSeat, body: Restriction) {
  const { items } = await fetchSeats(roomId, 1, user.username ?? '');
  const now = items.find((seat) => seat.id === id)?.restriction;
  if ('textOnly' in body) return now?.textOnly === body.textOnly ? now : undefined;
  // An earlier mute may have ended by itself meanwhile.
  const isDone = body.mute ? now?.mutedUntil && now.mutedUntil !== restriction.mutedUntil : !now?.mutedUntil;
  return isDone ? now : undefined;
}

/** What may be done to a group's members. */
export function useSeatActs(room: RoomDetail, reload: () => void) {
  const acts = useActsInTurn();
  const actOn = ({ id }: GroupSeat, act: () => Promise<unknown>, tell = reportGroupError) =>
    acts.act(id, () =>
      act().catch((error: unknown) => {
        tell(error);
        // Without an answer it may have been done, which the seats then show.
        if (!isRefusal(error)) reload();
      }),
    );

  return {
    isBusy: ({ id }: GroupSeat) => acts.isBusy(id),
    setAdmin: (seat: GroupSeat, isAdmin: boolean) =>
      actOn(
        seat,
        () => setGroupAdmin(room, seat.user.id, isAdmin),
        () => toast.show(getStrings().chatSettingFailed),
      ),
    restrict: (seat: GroupSeat, body: Restriction) =>
      actOn(seat, async () => {
        const restriction = await answerOr(groupPerms.restrict(room.id, seat.user.id, body), () =>
          restrictionAfter(room.id, seat, body),
        );
        seatChanges.note(seat.id, { restriction });
        toast.show(getPack(groupStrings).saved);
      }),
    remove: (seat: GroupSeat) =>
      actOn(seat, async () => {
        await answerOr(groupPerms.remove(room.id, seat.user.id), async () => {
          const { userList } = await fetchRoom(room.id);
          // Whoever removes somebody is still there.
          return (userList.length > 0 && userList.every(({ id }) => id !== seat.user.id)) || undefined;
        });
        seatChanges.note(seat.id, { isGone: true });
        reload();
      }),
    async ban(seat: GroupSeat) {
      if (!(await confirmBan())) return;
      actOn(seat, async () => {
        await groupPerms.ban(room.id, seat.user.id);
        seatChanges.note(seat.id, { isGone: true });
        reload();
      });
    },
  };
}
