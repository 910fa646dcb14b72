import { isRefusal } from '@/core/http/readFailure';
import { CorvIn } from '@/jobs/client/CorvIn';
import type { CorvInProfile } from '@/jobs/client/CorvInProfile';
import { useSubmit } from '@/lib/useSubmit';
import { useLeaveScreen } from '@/navigation/useLeaveScreen';
import { toast } from '@/ui/toast';

interface EntryAction {
  call: () => Promise<unknown>;
  /** Asked when no answer came: the work may have been done, and must not be done again. */
  isDone?: (profile: CorvInProfile) => boolean;
  done: string;
  failed: (error: unknown) => string;
}

/** Saves or deletes the entry of an editor, one at a time, and leaves the editor once it is done. */
export function useEntryActions() {
  const leave = useLeaveScreen();
  const { submit: run, busy } = useSubmit(async ({ call, isDone, done, failed }: EntryAction) => {
    try {
      await call();
    } catch (error) {
      const hasHappened = isDone && !isRefusal(error) && (await CorvIn.me().then(isDone, () => false));
      if (!hasHappened) {
        toast.show(failed(error));
        return;
      }
    }
    toast.show(done);
    leave();
  });
  return { run, busy };
}
