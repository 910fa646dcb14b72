import { useRef } from 'react';
import { Keyboard } from 'react-native';

import { usePack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import { commentStrings } from '@/social/comments/commentStrings';
import type { CommentThread } from '@/social/comments/useCommentThread';
import { toast } from '@/ui/toast';

/** A second press on the same text within this time is a double tap. */
const REPEAT_MS = 1000;

export interface SendRules {
  /** Asked before a new comment or reply. It tells the member itself why not. */
  mayPost?: () => boolean;
  onPostFailed?: (error: unknown) => void;
}

/** The send button: saves the edit, or posts the text. After a failure the draft is still there. */
export function useSendText(thread: CommentThread, { mayPost, onPostFailed }: SendRules) {
  const strings = usePack(commentStrings);
  const lastPress = useRef({ text: '', at: 0 });

  return useSubmit(async () => {
    const { text, editing } = thread.draft.state.get();
    if (!text.trim() && !editing?.files.length) return toast.show(strings.writeSomething);
    Keyboard.dismiss();
    if (editing) return thread.saveEdit(editing);

    if (lastPress.current.text === text && Date.now() - lastPress.current.at < REPEAT_MS) return;
    lastPress.current = { text, at: Date.now() };
    if (mayPost && !mayPost()) return;
    await thread.post().catch(onPostFailed);
  });
}
