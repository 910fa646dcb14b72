import { groupPerms, type Restriction } from '@/chat/core/groupPerms';
import { setGroupAdmin } from '@/chat/groups/groupChanges';
import { groupStrings } from '@/chat/groups/groupStrings';
import type { RoomDetail } from '@/chat/room/history/RoomDetail';
import { isRefusal } from '@/core/http/readFailure';
import { getPack } from '@/i18n/usePack';
import { getStrings } from '@/i18n/useStrings';
import { confirmAlert } from '@/platform/confirmAlert';
import { toast } from '@/ui/toast';

import { type GroupSeat, seatChanges } from './groupSeats';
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
        const restriction = await groupPerms.restrict(room.id, seat.user.id, body);
        seatChanges.note(seat.id, { restriction });
        toast.show(getPack(groupStrings).saved);
      }),
    remove: (seat: GroupSeat) =>
      actOn(seat, async () => {
        await groupPerms.remove(room.id, seat.user.id);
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
