import type { MemberRestriction } from '@/chat/core/GroupPermissions';
import { groupPerms, type Restriction } from '@/chat/core/groupPerms';
import { removeMember, setGroupAdmin } from '@/chat/groups/groupChanges';
import { groupStrings } from '@/chat/groups/groupStrings';
import type { RoomDetail } from '@/chat/room/history/RoomDetail';
import { isRefusal } from '@/core/http/readFailure';
import { answerOr } from '@/core/sending/answerOr';
import { isAsSeen } from '@/core/sending/isAsSeen';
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

async function readRestriction(roomId: string, { id, user }: GroupSeat) {
  const { items } = await fetchSeats(roomId, 1, user.username ?? '');
  return items.find((seat) => seat.id === id)?.restriction;
}

const muteOf = ({ mutedUntil, mutedForever }: MemberRestriction) =>
  mutedUntil && (mutedForever ? 'forever' : mutedUntil);

/** Two admins may act on the same spam, and an hour would end what the other has set for good. */
function isMuteAsSeen(roomId: string, seat: GroupSeat, mute: number | 'forever') {
  let restriction = seat.restriction;
  return isAsSeen({
    seen: muteOf(restriction),
    async read() {
      restriction = (await readRestriction(roomId, seat)) ?? restriction;
      return muteOf(restriction);
    },
    show: () => seatChanges.note(seat.id, { restriction }),
    isDone: (now) => (mute === 0 ? !now : now === mute),
  });
}

/** Without an answer: what holds for the member by now, if `body` has changed it. */
async function restrictionAfter(roomId: string, seat: GroupSeat, body: Restriction) {
  const now = await readRestriction(roomId, seat);
  if ('textOnly' in body) return now?.textOnly === body.textOnly ? now : undefined;
  // An earlier mute may have ended by itself meanwhile.
  const isDone = body.mute
    ? now?.mutedUntil && now.mutedUntil !== seat.restriction.mutedUntil
    : !now?.mutedUntil;
  return isDone ? now : undefined;
}

/** What may be done to a group's members. Whoever is removed leaves the list by themselves, so it stays where it is. */
export function useSeatActs(room: RoomDetail, reload: () => void, hearRemoval: () => void) {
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
        if ('mute' in body && !(await isMuteAsSeen(room.id, seat, body.mute))) return;
        const restriction = await answerOr(groupPerms.restrict(room.id, seat.user.id, body), () =>
          restrictionAfter(room.id, seat, body),
        );
        seatChanges.note(seat.id, { restriction });
        toast.show(getPack(groupStrings).saved);
      }),
    remove: (seat: GroupSeat) =>
      actOn(seat, async () => {
        await removeMember(room, seat.user.id);
        seatChanges.note(seat.id, { isGone: true });
        hearRemoval();
      }),
    async ban(seat: GroupSeat) {
      if (!(await confirmBan())) return;
      actOn(seat, async () => {
        await groupPerms.ban(room.id, seat.user.id);
        seatChanges.note(seat.id, { isGone: true });
        hearRemoval();
      });
    },
  };
}
