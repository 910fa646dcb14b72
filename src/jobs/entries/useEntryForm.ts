import { isRefusal } from '@/core/http/readFailure';
import { CorvIn } from '@/jobs/client/CorvIn';
import type { CorvInProfile } from '@/jobs/client/CorvInProfile';
import type { What } from '@/lib/underWay';
import { useSubmit } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';
import { goBack } from '@/navigation/navigate';
import { toast } from '@/ui/toast';

export interface EntryAction {
  call: () => Promise<unknown>;
  /** Asked when no answer came: it may have been done all the same. */
  isDone?: (profile: CorvInProfile) => boolean;
  done: string;
  failed: (error: unknown) => string;
}

/** What is typed about an entry. Saving or deleting it, one at a time, leaves its editor once it is done. */
export function useEntryForm<Typed extends object>(what: What, start: () => Typed) {
  const [typed, setTyped] = useTyped(what, start);
  const sending = useSubmit(
    async ({ call, isDone, done, failed }: EntryAction) => {
      try {
        await call();
      } catch (error) {
        const hasHappened =
          isDone && !isRefusal(error) && (await CorvIn.requireMe().then(isDone, () => false));
        if (!hasHappened) {
          toast.show(failed(error));
          throw error;
        }
      }
      toast.show(done);
    },
    { what, onDone: goBack },
  );

  return {
    typed,
    change: (fields: Partial<Typed>) => setTyped((now) => ({ ...now, ...fields })),
    run: sending.submit,
    sending,
  };
}

export type EntryForm<Typed extends object> = ReturnType<typeof useEntryForm<Typed>>;
