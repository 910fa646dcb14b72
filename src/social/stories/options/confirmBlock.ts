/*
 * Blocks a member once they have been asked about and shows the outcome in a toast. It reads its
 * texts with getPack and getStrings, not with hooks, so it can be called outside a component.
 */
import { Fennik } from '@/core/api/Fennik';
import type { User } from '@/core/user/User';
import { fill } from '@/i18n/fill';
import { getPack } from '@/i18n/usePack';
import { getStrings } from '@/i18n/useStrings';
import { confirmAlert } from '@/platform/confirmAlert';
import { storyStrings } from '@/social/stories/storyStrings';
import { toast } from '@/ui/toast';

/** Asks, blocks, and says how it went. */
export async function confirmBlock({ id, username = '' }: Pick<User, 'id' | 'username'>) {
  const strings = getPack(storyStrings);
  const isSure = await confirmAlert({
    title: fill(strings.blockTitle, { username }),
    message: fill(strings.blockMessage, { username }),
    confirmText: strings.blockUser,
    cancelText: getStrings().cancel,
    destructive: true,
  });
  // A refusal ends here, with no request and no toast.
  if (!isSure) return;
  // A rejected request and an empty answer both become false, so either one leads to the failure
  // toast and no error reaches the caller.
  const isBlocked = await Fennik.blockUser(id, 'POST').then(Boolean, () => false);
  toast.show(isBlocked ? strings.blocked : strings.blockFailed);
}
