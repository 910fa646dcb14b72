import { useState } from 'react';

import type { ChatMessage } from '@/chat/core/ChatMessage';

/** The composer's text. An edit has a text of its own, so what was being written comes back after it. */
export function useDraft(editing: ChatMessage | undefined): [string, (text: string) => void] {
  const [draft, setDraft] = useState('');
  const [edit, setEdit] = useState({ editing, text: editing?.content ?? '' });
  if (edit.editing !== editing) setEdit({ editing, text: editing?.content ?? '' });
  return editing ? [edit.text, (text) => setEdit({ editing, text })] : [draft, setDraft];
}
