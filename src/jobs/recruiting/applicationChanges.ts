import type { JobApplication } from '@/jobs/client/CorvInJob';
import { createAccountStore } from '@/lib/createAccountStore';
import { createRecordChanges } from '@/lib/createRecordChanges';

/** What the member did to the applications that others sent. */
export const applicationChanges = createRecordChanges<JobApplication>();

interface NoteDraft {
  /** The note as it stood when this was begun. */
  opened: string;
  typed: string;
}

/** Notes that are typed and not yet saved, by application. They outlive a card that moves, and a save that fails. */
export const noteDrafts = createAccountStore<Partial<Record<string, NoteDraft>>>(() => ({}));

/** What another manager has written since the draft was begun stays above it. */
export function joinNotes({ opened, typed }: NoteDraft, now = ''): string {
  if (now === opened) return typed;
  return typed === opened || now.includes(typed) ? now : `${now}\n${typed}`;
}
