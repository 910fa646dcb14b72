import { useState } from 'react';

import type { Subject } from '@/chat/room/createRoom';

const startOf = (subject: Subject | null) => ({
  subject,
  text: subject?.unsavedText ?? subject?.message.content ?? '',
});

/** The composer's text. An edit has a text of its own, so what was being written comes back after it. */
export function useDraft(subject: Subject | null): [string, (text: string) => void] {
  const [draft, setDraft] = useState('');
  const [edit, setEdit] = useState(startOf(subject));
  if (edit.subject !== subject) setEdit(startOf(subject));

  return subject?.mode === 'edit' ? [edit.text, (text) => setEdit({ subject, text })] : [draft, setDraft];
}
