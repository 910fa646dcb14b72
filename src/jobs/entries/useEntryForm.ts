import { useState } from 'react';

import { isRefusal } from '@/core/http/readFailure';
import { CorvIn } from '@/jobs/client/CorvIn';
import type { CorvInProfile } from '@/jobs/client/CorvInProfile';
import { useSubmit } from '@/lib/useSubmit';
import { useLeaveScreen } from '@/navigation/useLeaveScreen';
import { toast } from '@/ui/toast';

export interface EntryAction {
  call: () => Promise<unknown>;
  /** Asked when no answer came: the work may have been done, and must not be done again. */
  isDone?: (profile: CorvInProfile) => boolean;
  done: string;
  failed: (error: unknown) => string;
}

/** What is typed about an entry. Saving or deleting it, one at a time, leaves its editor once it is done. */
export function useEntryForm<Typed extends object>(start: () => Typed) {
  const [typed, setTyped] = useState(start);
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

  return {
    typed,
    /** The form stands still while it is being saved. */
    change: (fields: Partial<Typed>) => busy || setTyped((now) => ({ ...now, ...fields })),
    run,
    busy,
  };
}

export type EntryForm<Typed extends object> = ReturnType<typeof useEntryForm<Typed>>;
