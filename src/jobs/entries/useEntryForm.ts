import { useState } from 'react';

import { isRefusal } from '@/core/http/readFailure';
import { useEdits } from '@/core/sending/useEdits';
import { CorvIn } from '@/jobs/client/CorvIn';
import type { CorvInProfile } from '@/jobs/client/CorvInProfile';
import { ownChanges } from '@/lib/ownChanges';
import type { What } from '@/lib/underWay';
import { useSubmit } from '@/lib/useSubmit';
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
  const [opened] = useState(start);
  const { form: typed, change, ...unheard } = useEdits(what, opened);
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
    change,
    /** What to save: the newest version with the member's own changes. */
    withOwn: (newest: Typed): Typed => ownChanges({ opened: unheard.opened, typed, newest }),
    /** Call it with what saves that. */
    hear: <Answer>(saving: Promise<Answer>) => unheard.hear(typed, saving),
    run: sending.submit,
    sending,
  };
}

export type EntryForm<Typed extends object> = ReturnType<typeof useEntryForm<Typed>>;
