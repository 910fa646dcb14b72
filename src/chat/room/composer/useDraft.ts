import { useState } from 'react';

import type { Room, Subject } from '@/chat/room/createRoom';
import { createMemberStore } from '@/core/store/createMemberStore';
import { useStore } from '@/lib/useStore';

/** What the member is writing, by room, so that it is still there after a look elsewhere. */
const drafts = createMemberStore<Record<string, string>>(() => ({}));

export const draftOf = ({ roomId }: Room) => drafts.get()[roomId] ?? '';

const startOf = (subject: Subject | null) => ({
  subject,
  text: subject?.unsavedText ?? subject?.message.content ?? '',
});

/** The composer's text. An edit has a text of its own, so what was being written comes back after it. */
export function useDraft({ roomId }: Room, subject: Subject | null): [string, (text: string) => void] {
  const draft = useStore(drafts, (all) => all[roomId] ?? '');
  const [edit, setEdit] = useState(startOf(subject));
  if (edit.subject !== subject) setEdit(startOf(subject));

  return subject?.mode === 'edit'
    ? [edit.text, (text) => setEdit({ subject, text })]
    : [draft, (text) => drafts.update((all) => ({ ...all, [roomId]: text }))];
}
