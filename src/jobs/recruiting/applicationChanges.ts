import type { JobApplication } from '@/jobs/client/CorvInJob';
import { createAccountStore } from '@/lib/createAccountStore';
import { createRecordChanges } from '@/lib/createRecordChanges';

/** What the member did to the applications that others sent. */
export const applicationChanges = createRecordChanges<JobApplication>();

interface NoteDraft {
  /** The note on the server when this was begun or last sent. */
  opened: string;
  /** What was last sent. Without an answer it may have arrived. */
  sent?: string;
  /** All that the field holds. */
  typed: string;
}

/** Notes that are typed and not yet saved, by application. They outlive a card that moves, and a save that fails. */
export const noteDrafts = createAccountStore<Partial<Record<string, NoteDraft>>>(() => ({}));

/** What the field should hold, given the note on the server: what another manager has written meanwhile stays above it. */
export function joinNotes({ opened, sent, typed }: NoteDraft, now: string): string {
  if (now === opened || now === sent) return typed;
  const own = typed.trim();
  return own === opened || now.includes(own) ? now : `${now}\n${typed}`;
}
