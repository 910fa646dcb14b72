/*
 * Gives a profile its follow and message actions, each a submit with a busy state of its own.
 * Follow picks its method from the record it was given, sends it, patches the store with the
 * outcome and then asks for the whole profile. Withdrawing a request takes two more steps before
 * that: a confirmation and a fresh look at the server.
 */
import { blockErrorText } from '@/chat/embed/blockErrorText';
import { openRoomOnceKnown } from '@/chat/embed/openRoomOnceKnown';
import { fetchPrivateRoom } from '@/chat/embed/roomsApi';
import { fetchProfile } from '@/core/store/sagas/socialListsApi';
import { getUserProfileById, updateFennikProfile } from '@/core/store/slices/fennikUserActions';
import { useAppDispatch } from '@/core/store/useAppDispatch';
import type { Member } from '@/core/user/Member';
import { usePack } from '@/i18n/usePack';
import { getStrings, useStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { confirmAlert } from '@/platform/confirmAlert';
import { type FollowOutcome, followUser } from '@/social/post/actions/followUser';
import { profileStrings } from '@/social/profile/profileStrings';
import { toast } from '@/ui/toast';

/** What a follow change makes of the record, until the server sends it anew. */
function followPatch(user: Member, { requested, followed }: FollowOutcome): Partial<Member> {
  if (requested) return { isFollowed: false, isRequested: true };
  // After a DELETE with followed false, a private member's content is locked and a public one's is
  // not. Boolean turns a missing isPrivate into false.
  return { isFollowed: followed, isRequested: false, contentLocked: !followed && Boolean(user.isPrivate) };
}

export function useProfileActions(user: Member) {
  const dispatch = useAppDispatch();
  const common = useStrings();
  const strings = usePack(profileStrings);

  const confirmCancel = () =>
    confirmAlert({
      title: strings.pvCancelRequestTitle,
      message: strings.pvCancelRequestBody,
      cancelText: common.back,
      confirmText: strings.pvCancelRequestConfirm,
      destructive: true,
    });

  // The button never moves ahead of the answer, so a failure leaves nothing to undo.
  const follow = useSubmit(async () => {
    // Ending a follow skips this block and is sent without a question.
    if (user.isRequested && !user.isFollowed) {
      if (!(await confirmCancel())) return;
      // Accepted meanwhile, it is no longer a request, and withdrawing it would end the follow.
      const { user: newest } = await fetchProfile({ user_id: user.id });
      if (newest.isFollowed) {
        dispatch(updateFennikProfile(newest));
        return;
      }
    }
    // One DELETE both ends a follow and withdraws a request, so the server can't tell which was
    // meant. With both flags false the method is POST.
    const outcome = await followUser(user.id, user.isFollowed || user.isRequested ? 'DELETE' : 'POST');
    dispatch(updateFennikProfile({ id: user.id, ...followPatch(user, outcome) }));
    // Not awaited: the patch above already shows the outcome, and busy need not last until the
    // full record is in.
    dispatch(getUserProfileById({ user_id: user.id }));
  });

  const message = useSubmit(
    () => openRoomOnceKnown(fetchPrivateRoom(user.id)),
    (error) => {
      // Read at the time of the failure, outside of render, hence getStrings and not the hook. An
      // error for which there is no block text raises no toast here.
      const refusal = blockErrorText(error, getStrings());
      if (refusal) toast.show(refusal, toast.LONG);
    },
  );

  return { follow, message };
}
