import type { JobApplication } from '@/jobs/client/CorvInJob';
import { createRecordChanges } from '@/lib/createRecordChanges';
import { noteSent, noteUnsent, setTyped, typedTexts } from '@/lib/typedTexts';
import { keyOfWhat } from '@/lib/underWay';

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

const whatOf = (id: string) => ['application note', id];

/**
 * Notes that are typed and not yet saved, by application. They outlive a card that moves, and a save that fails. They
 * stand among the texts of the forms, so that they also outlive an expired session, and are asked about before a switch.
 */
export const noteDrafts = {
  get: (id: string) => typedTexts.get()[keyOfWhat(whatOf(id))]?.fields.note as NoteDraft | undefined,
  set: (id: string, draft: NoteDraft) => setTyped(whatOf(id), 'note', draft),
  drop: (id: string) => noteSent(whatOf(id), false),
  fail: (id: string, error: unknown) => noteUnsent(whatOf(id), error),
};

/** What the field should hold, given the note on the server: what another manager has written meanwhile stays above it. */
export function joinNotes({ opened, sent, typed }: NoteDraft, now: string): string {
  if (now === opened || now === sent) return typed;
  const own = typed.trim();
  return own === opened || now.includes(own) ? now : `${now}\n${typed}`;
}
