import { useState } from 'react';

import { type StaffAccessBody, SubAccounts } from '@/core/api/SubAccounts';
import { answerOrRepeat } from '@/core/sending/answerOrRepeat';
import { getPack } from '@/i18n/usePack';
import { createAccountStore } from '@/lib/createAccountStore';
import { createQueue } from '@/lib/createQueue';
import { useLoad } from '@/lib/useLoad';
import { sellerListStrings } from '@/seller/kit/sellerListStrings';
import { toast } from '@/ui/toast';

import { readStaffMemberDetails } from './staffRecords';

/**
 * Sends changes one after another, since each carries the state of a whole section. Once all are through and one of
 * them has failed, `onFailed` must ask the server what holds. Reads wait their turn, so that they know of each change.
 */
function createAccessQueue() {
  const enqueue = createQueue();
  let waiting = 0;
  let hasFailed = false;

  async function send(change: StaffAccessBody, onFailed: () => unknown) {
    waiting++;
    try {
      await enqueue(() =>
        answerOrRepeat(['staff access', change.email], () => SubAccounts.updateStaff(change)),
      );
    } catch {
      hasFailed = true;
      toast.show(getPack(sellerListStrings).tryLater);
    }
    waiting--;
    if (waiting > 0 || !hasFailed) return;
    hasFailed = false;
    onFailed();
  }

  return { send, read: (userId: string) => enqueue(() => SubAccounts.getStaffDetails(userId)) };
}

const queues = createAccountStore(() => new Map<string, ReturnType<typeof createAccessQueue>>());

/** One for each staff member: who leaves during a change and comes back must see what it has changed. */
function openAccessQueue(userId: string) {
  const known = queues.get().get(userId) ?? createAccessQueue();
  queues.get().set(userId, known);
  return known;
}

/** A staff member's rights. Each change shows at once and is saved by itself. */
export function useStaffAccess(userId: string) {
  const [access] = useState(() => openAccessQueue(userId));
  const [round, setRound] = useState(0);
  const details = useLoad(['staff-member', userId, round], async () =>
    readStaffMemberDetails(await access.read(userId)),
  );

  function save(ids: Pick<StaffAccessBody, 'deletepermissionIds' | 'updatepermissionIds'> = {}) {
    if (!details.data) return;
    const { email, storeIds } = details.data;
    // Loaded anew, since marks that may be wrong must not stay when this fails as well.
    void access.send({ email, ...ids, storeIds }, () => setRound((now) => now + 1));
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

  return {
    details,
    save,
    grant(title: string, ids: string[]) {
      mark(title, ids, true);
      save({ deletepermissionIds: [], updatepermissionIds: ids });
    },
    revoke(title: string, ids: string[]) {
      mark(title, ids, false);
      save({ deletepermissionIds: ids, updatepermissionIds: [] });
    },
  };
}
