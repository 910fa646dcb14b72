/*
 * Confirms and carries out the blocking of one author, and reduces the result to a plain boolean.
 */
import { fill } from '@/i18n/fill';
import { getPack } from '@/i18n/usePack';
import { getStrings } from '@/i18n/useStrings';
import { confirmAlert } from '@/platform/confirmAlert';
import type { PostAuthor } from '@/social/post/Post';
import { postStrings } from '@/social/post/postStrings';
import { blockUser } from '@/social/safety/safetyApi';
import { toast } from '@/ui/toast';

/** Asks first, and says so when the call fails. Tells whether the author is now blocked. */
export async function blockAuthor(
  { id, username = '' }: Pick<PostAuthor, 'id' | 'username'>,
  failureText?: string,
): Promise<boolean> {
  // Read by plain calls and not by hooks, since this runs outside a render.
  const strings = getPack(postStrings);
  const isConfirmed = await confirmAlert({
    title: fill(strings.blockTitle, { username }),
    message: `@${username} ${strings.willNoLonger}`,
    confirmText: strings.blockUser,
    cancelText: getStrings().cancel,
    destructive: true,
  });
  if (!isConfirmed) return false;

  // A rejection becomes false here, so the caller has no error to catch; its false may mean a
  // refusal or a failed call.
  const isBlocked = await blockUser(id).then(
    () => true,
    () => false,
  );
  if (!isBlocked) toast.show(failureText ?? strings.blockError);
  return isBlocked;
}
