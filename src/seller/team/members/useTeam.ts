/*
 * Loads a store's team and carries out changes to it: a new role, a removal, or the caller's own
 * departure. Changes to others run through attempt, which edits the loaded list once the server
 * agrees and then reloads it. Leaving goes through useSubmit instead, since it ends by closing the
 * screen.
 */
import { fill } from '@/i18n/fill';
import { sameId } from '@/lib/sameId';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useSubmit } from '@/lib/useSubmit';
import { goBack } from '@/navigation/navigate';
import { useIsWatched } from '@/navigation/useIsWatched';
import { showAlert } from '@/platform/alert';
import { confirmAlert } from '@/platform/confirmAlert';
import { StoreTeam } from '@/seller/team/StoreTeam';
import { teamError } from '@/seller/team/teamError';
import type { TeamMember } from '@/seller/team/teamRecords';
import { teamTexts } from '@/seller/team/teamTexts';

import { memberActions } from './memberActions';

const strings = teamTexts.in('en');

/** The team of a store, and what the caller can do with its members. */
export function useTeam(storeId: string) {
  const team = useLoad(['team', storeId], () => StoreTeam.list(storeId));
  useOnReturn(useIsWatched(), team.reload);
  const { data, reload, update } = team;

  /** It may have been done after all, when only the answer got lost. */
  function explainAndReload(error: unknown) {
    showAlert({ title: strings.error, message: teamError(error) });
    void reload();
  }

  /** Shows what the server agreed to at once, and then what became of the team. */
  async function attempt(work: () => Promise<unknown>, agreed: (members: TeamMember[]) => TeamMember[]) {
    try {
      // The order matters: the list is edited only after the server's answer, and before the
      // reload, so a removed member is gone from view even when the reload brings nothing.
      await work();
      update((now) => ({ ...now, members: agreed(now.members) }));
      await reload();
    } catch (error) {
      explainAndReload(error);
    }
  }

  function openMember(member: TeamMember) {
    const { id = '', username = '', role } = member;
    // The rights are worked out from the team as loaded at the tap, with the same function that
    // decided whether the row could be tapped.
    const { newRole, canRemove } = memberActions(data?.myRole, member);
    const change = newRole && {
      text: fill(strings.makeRole, { role: strings[newRole] }),
      onPress: () =>
        void attempt(
          () => StoreTeam.changeRole(storeId, id, newRole),
          (all) => all.map((other) => (other.id === id ? { ...other, role: newRole } : other)),
        ),
    };
    const remove = canRemove && {
      text: strings.removeFromTeam,
      style: 'destructive' as const,
      onPress: () =>
        void attempt(
          () => StoreTeam.remove(storeId, id),
          (all) => all.filter((other) => other.id !== id),
        ),
    };
    // Closes the gap when one action is not allowed. A Manager tapping a Seller has change
    // undefined, so first is the removal, second is undefined and the alert gets two buttons; an
    // owner gets three.
    const [first, second] = [change, remove].filter((option) => option !== undefined && option !== false);
    if (!first) return;
    const cancel = { text: strings.cancel, style: 'cancel' } as const;
    showAlert({
      title: `@${username}`,
      message: strings[role],
      buttons: second ? [first, second, cancel] : [first, cancel],
    });
  }

  /** Its answer may have got lost. */
  const hasLeft = () =>
    StoreTeam.requireMine().then(
      (stores) => !stores.some((store) => sameId(store.storeId, storeId)),
      () => false,
    );

  async function leaveTeam() {
    const memberId = data?.myMemberId;
    const isSure = await confirmAlert({
      title: strings.leaveTitle,
      message: fill(strings.leaveText, { store: data?.store.name || strings.thisStore }),
      confirmText: strings.leave,
      cancelText: strings.cancel,
      destructive: true,
    });
    // Without a confirmation or a member id nothing is sent, and false tells that nobody left.
    if (!isSure || !memberId) return false;
    try {
      await StoreTeam.remove(storeId, memberId);
    } catch (error) {
      // A failed removal may still have reached the server, so the caller's own stores are asked
      // for. If this store is no longer among them, leaving counts as done; if it is, or that
      // question fails too, the first error goes on to explainAndReload.
      if (!(await hasLeft())) throw error;
    }
    return true;
  }

  const leaving = useSubmit(leaveTeam, {
    what: ['leave team', storeId],
    onError: explainAndReload,
    onDone: goBack,
  });

  return { team, openMember, leaving };
}
