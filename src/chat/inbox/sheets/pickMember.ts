import { uniqBy } from 'es-toolkit';

import { checkUserIsActive } from '@/chat/documents/chatProfiles';
import type { User } from '@/core/user/User';
import { toast } from '@/ui/toast';

import { groupNotices } from './sheetTexts';

type Change = (members: readonly User[]) => readonly User[];

/** Picks somebody at once, so that nobody is left out on a slow line. Who turns out not to be there is taken out again. */
export async function pickMember(user: User, change: (change: Change) => void): Promise<void> {
  change((members) => uniqBy([...members, user], ({ id }) => id));
  if (await checkUserIsActive(user.id)) return;
  change((members) => members.filter(({ id }) => id !== user.id));
  toast.show(groupNotices.inactiveUser);
}
