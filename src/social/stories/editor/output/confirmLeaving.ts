/*
 * Decides whether the editor may close at once or has to ask. The question offers a draft only if
 * the caller can save one.
 */
import { getPack } from '@/i18n/usePack';
import { getStrings } from '@/i18n/useStrings';
import { showAlert } from '@/platform/alert';
import type { StoryDraftData } from '@/social/stories/drafts/StoryDraft';
import { storyEditorStrings } from '@/social/stories/editor/storyEditorStrings';
import { collectDraftData, hasDecorations, type StoryWork } from '@/social/stories/editor/StoryWork';

export interface LeaveHandlers {
  onCancel: () => void;
  /**
   * Saving does not call `onCancel` as well, so leaving the editor afterwards is up to this
   * handler.
   */
  onSaveDraft?: (data: StoryDraftData) => void;
}

/**
 * The caption is not trimmed here, so even a single space counts as work.
 */
export const hasWork = (work: StoryWork) =>
  hasDecorations(work) || work.caption !== '' || work.media.isOnlyHere === true;

/** Asks first when there is work to lose. */
export function confirmLeaving(work: StoryWork, { onCancel, onSaveDraft }: LeaveHandlers): void {
  if (!hasWork(work)) return onCancel();
  const strings = getPack(storyEditorStrings);
  // The cancel button has no handler: the story is left as it was.
  showAlert({
    title: onSaveDraft ? strings.seSaveDraftTitle : strings.seDiscardTitle,
    message: onSaveDraft ? strings.seSaveDraftText : strings.seDiscardText,
    buttons: [
      { text: getStrings().cancel, style: 'cancel' },
      onSaveDraft && { text: strings.seSaveDraft, onPress: () => onSaveDraft(collectDraftData(work)) },
      { text: strings.seDiscard, style: 'destructive', onPress: onCancel },
    ],
  });
}
