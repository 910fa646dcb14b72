import { useEffect, type ReactNode } from 'react';

import { MentionInput } from '@/components/mentions/MentionInput';
import { MentionSuggestions } from '@/components/mentions/MentionSuggestions';
import { useMentionField } from '@/components/mentions/useMentionField';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { usePack } from '@/i18n/usePack';
import { useStore } from '@/lib/useStore';
import { growsWithText } from '@/platform/inputContent';
import { focusInNewWindow } from '@/platform/keyboard';
import { commentStrings } from '@/social/comments/commentStrings';
import type { CommentDraft } from '@/social/comments/createCommentDraft';
import { UserAvatar } from '@/ui/images/UserAvatar';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { EditingNotice, ReplyLabel } from './draftLabels';

/** The pause in typing after which a patient field looks for people. */
const PATIENT_SEARCH_MS = 500;

interface Props {
  draft: CommentDraft;
  maxLength?: number;
  /** Suggests people only once a letter follows the "@", and after a longer pause. */
  isPatient?: boolean;
  /** Drawn in place of the input and its buttons. */
  replacement?: ReactNode;
  /** The buttons at the end of the field. */
  children: ReactNode;
}

/** The member's picture and the box in which a comment is written. */
export function CommentField({ draft, maxLength, isPatient, replacement, children }: Props) {
  const strings = usePack(commentStrings);
  const avatarUrl = useCurrentUser()?.avatarUrl;
  const { text, replyingTo, editing } = useStore(draft.state);
  const field = useMentionField(text, draft.setText);
  const { input } = field;

  // "Edit" is chosen in a menu, whose window is still closing.
  useEffect(() => draft.onFocusRequest(() => void focusInNewWindow(input)), [draft, input]);

  return (
    <View style={styles.column}>
      <MentionSuggestions
        keyword={isPatient ? field.mentionKeyword || undefined : field.mentionKeyword}
        delayMs={isPatient ? PATIENT_SEARCH_MS : undefined}
        onSelect={field.pick}
      />
      {editing && <EditingNotice onCancel={draft.endEdit} />}
      <View style={styles.bar}>
        <UserAvatar image={avatarUrl} imageHD={avatarUrl} size={36} style={styles.avatar} />
        <View style={styles.field}>
          {replyingTo && <ReplyLabel comment={replyingTo} onCancel={draft.endReply} />}
          {replacement ?? (
            <>
              <MentionInput
                isKept
                field={field}
                aria-label={strings.addAComment}
                placeholder={strings.addAComment}
                maxLength={maxLength}
                onBackspaceWhenEmpty={draft.endReply}
                highlightStyle={styles.highlight}
                style={[styles.input, growsWithText]}
              />
              {children}
            </>
          )}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: 6 },
  bar: { flexDirection: 'row', alignItems: 'flex-end', gap: 8 },
  avatar: { marginBottom: 6 },
  field: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    paddingHorizontal: 2,
    borderRadius: 24,
    borderWidth: 1,
    borderColor: P.line,
    backgroundColor: P.surface,
  },
  input: {
    flex: 1,
    minWidth: 0,
    maxHeight: 108,
    paddingStart: 12,
    paddingVertical: 10,
    fontSize: 15,
    lineHeight: 22,
    color: P.ink,
  },
  highlight: { color: P.redText },
});
