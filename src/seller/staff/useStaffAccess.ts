import { isEqual } from 'es-toolkit';
import { useState } from 'react';

import { type StaffAccessBody, SubAccounts } from '@/core/api/SubAccounts';
import { answerOrRepeat } from '@/core/sending/answerOrRepeat';
import { getPack } from '@/i18n/usePack';
import { createAccountStore } from '@/lib/createAccountStore';
import { createQueue } from '@/lib/createQueue';
import { ownChanges } from '@/lib/ownChanges';
import { readNewest } from '@/lib/readNewest';
import { useLoad } from '@/lib/useLoad';
import { sellerListStrings } from '@/seller/kit/sellerListStrings';
import { toast } from '@/ui/toast';

import { readStaffMemberDetails, type StaffMemberDetails } from './staffRecords';

type Known = StaffMemberDetails;
type Rights = Pick<StaffAccessBody, 'deletepermissionIds' | 'updatepermissionIds'>;

/** The ids of a section's tasks that are marked, or of those that are not. */
const idsOf = ({ permissions }: Known, title: string, selected: boolean) =>
  (permissions[title] ?? []).filter((task) => task.selected === selected).map(({ id }) => id);

/**
 * Sends changes one after another, since each carries the state of a whole section, and the stores: both as they are by
 * then. Once all are through and one of them has failed, or somebody else has changed the rights, `onUnsure` must ask the
 * server what holds. Reads wait their turn, so that they know of each change.
 */
function createAccessQueue(userId: string) {
  const enqueue = createQueue();
  let waiting = 0;
  let isUnsure = false;

  async function send(known: Known, rightsIn: (newest: Known) => Rights, onUnsure: () => unknown) {
    waiting++;
    const save = () =>
      answerOrRepeat(['staff access', userId], async () => {
        const answer = await SubAccounts.getStaffDetails(userId);
        const newest = readNewest(known, readStaffMemberDetails)(answer) ?? known;
        if (!isEqual(newest.permissions, known.permissions)) isUnsure = true;
        const { email, storeIds } = newest;
        return SubAccounts.updateStaff({ email, ...rightsIn(newest), storeIds });
      });
    try {
      await enqueue(save);
    } catch {
      isUnsure = true;
      toast.show(getPack(sellerListStrings).tryLater);
    }
    waiting--;
    if (waiting > 0 || !isUnsure) return;
    isUnsure = false;
    onUnsure();
  }

  return { send, read: () => enqueue(() => SubAccounts.getStaffDetails(userId)) };
}

const queues = createAccountStore(() => new Map<string, ReturnType<typeof createAccessQueue>>());

/** One for each staff member: who leaves during a change and comes back must see what it has changed. */
function openAccessQueue(userId: string) {
  const known = queues.get().get(userId) ?? createAccessQueue(userId);
  queues.get().set(userId, known);
  return known;
}

/** A staff member's rights. Each change shows at once and is saved by itself. */
export function useStaffAccess(userId: string) {
  const [access] = useState(() => openAccessQueue(userId));
  const [round, setRound] = useState(0);
  const details = useLoad(['staff-member', userId, round], async () =>
    readStaffMemberDetails(await access.read()),
  );

  function save(rightsIn: (newest: Known) => Rights = () => ({})) {
    if (!details.data) return;
    // Loaded anew, since marks that may be wrong must not stay when this fails as well.
    void access.send(details.data, rightsIn, () => setRound((now) => now + 1));
  }

  /** Marks the section's tasks in `ids`, and leaves its others as they are. */
  const mark = (title: string, ids: string[], selected: boolean) =>
    details.update((now) => ({
      ...now,
      permissions: {
        ...now.permissions,
        [title]: (now.permissions[title] ?? []).map((task) =>
          ids.includes(task.id) ? { ...task, selected } : task,
        ),
      },
    }));

  /** `ids` are those of the section's tasks that are marked now, or that are not. */
  function change(title: string, ids: string[], selected: boolean) {
    if (!details.data) return;
    const opened = { ids: idsOf(details.data, title, selected) };
    mark(title, ids, selected);
    save((newest) => {
      const own = ownChanges({ opened, typed: { ids }, newest: { ids: idsOf(newest, title, selected) } });
      return selected
        ? { deletepermissionIds: [], updatepermissionIds: own.ids }
        : { deletepermissionIds: own.ids, updatepermissionIds: [] };
    });
  }

  return {
    details,
    save: () => save(),
    grant: (title: string, ids: string[]) => change(title, ids, true),
    revoke: (title: string, ids: string[]) => change(title, ids, false),
  };
}
