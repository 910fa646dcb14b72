import { useSubmit } from '@/lib/useSubmit';
import { useLeaveScreen } from '@/navigation/useLeaveScreen';
import { toast } from '@/ui/toast';

interface EntryAction {
  call: () => Promise<unknown>;
  done: string;
  failed: (error: unknown) => string;
}

/** Saves or deletes the entry of an editor, one at a time, and leaves the editor once it is done. */
export function useEntryActions() {
  const leave = useLeaveScreen();
  const { submit: run, busy } = useSubmit(async ({ call, done, failed }: EntryAction) => {
    try {
      await call();
    } catch (error) {
      toast.show(failed(error));
      return;
    }
    toast.show(done);
    leave();
  });
  return { run, busy };
}
