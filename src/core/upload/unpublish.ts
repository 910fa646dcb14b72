import { retry } from 'es-toolkit';

import { Fennik } from '@/core/api/Fennik';
import { isVerdict } from '@/core/http/readFailure';
import { getPack } from '@/i18n/usePack';
import { watchAccount } from '@/lib/accountChange';
import { toast } from '@/ui/toast';

import { unpublishStrings } from './unpublishStrings';

const RETRIES = 3;
const FIRST_PAUSE_MS = 500;

/** Takes a post off the server that the member has cancelled. Where that can't be done, they are told that it may be out. */
export async function unpublish(findId: () => Promise<string | undefined>): Promise<void> {
  const isSameMember = watchAccount();
  async function deletePost() {
    const id = await findId();
    if (id && isSameMember()) await Fennik.deletePost(id);
  }
  try {
    await retry(deletePost, {
      retries: RETRIES,
      delay: (attempts) => FIRST_PAUSE_MS * 2 ** attempts,
      shouldRetry: (error) => !isVerdict(error),
    });
  } catch {
    if (isSameMember()) toast.show(getPack(unpublishStrings).mayBeOut, toast.LONG);
  }
}
