import { noop } from 'es-toolkit';
import { useRef, useState } from 'react';

import { requireCustomUsername } from '@/accounts/profile/requireCustomUsername';
import type { PickedMedia } from '@/core/media/PickedMedia';
import type { PostMusic } from '@/core/media/PostMusic';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { watchAccount } from '@/lib/accountChange';
import { useSubmit } from '@/lib/useSubmit';
import { goBack } from '@/navigation/navigate';
import { useLeaveScreen } from '@/navigation/useLeaveScreen';
import { newStoryDraftId, type StoryDraftData } from '@/social/stories/drafts/StoryDraft';
import { deleteStoryDraft, saveStoryDraft } from '@/social/stories/drafts/storyDrafts';
import { storyErrorText } from '@/social/stories/editor/errorTexts';
import type { StoryPublishPayload } from '@/social/stories/editor/output/StoryPublishPayload';
import type { CreateStoryParams } from '@/social/stories/editor/routes';
import { storyEditorStrings } from '@/social/stories/editor/storyEditorStrings';
import { errorCode } from '@/social/stories/stickers/stickerApi';
import { toast } from '@/ui/toast';

import { publishStory } from './publishStory';

/** The road of a story from its pick to the server, or into a draft. */
export function useCreateStory({ draft, onRefreshMyStory, onRefreshDrafts }: CreateStoryParams) {
  const strings = usePack(storyEditorStrings);
  const me = useCurrentUser();
  const leave = useLeaveScreen();
  const [draftId] = useState(() => draft?.id ?? newStoryDraftId());
  const [sound, setSound] = useState<PostMusic | null>(null);
  /** The first is in the editor, and the others follow it one at a time. */
  const [queue, setQueue] = useState(draft ? [draft.data.media] : []);
  /** The last whose work was published, kept or discarded. */
  const finished = useRef<PickedMedia>(undefined);

  function open([first, ...others]: PickedMedia[]) {
    if (!first) return;
    setQueue([sound ? { ...first, music: sound } : first, ...others]);
    if (others.length > 0) toast.show(fill(strings.selectQueueHint, { n: others.length + 1 }));
  }

  function chooseSound(music: PostMusic | null) {
    setSound(music);
    if (music) toast.show(strings.musicPickThenMedia);
  }

  const publish = useSubmit(
    async (payload: StoryPublishPayload) => {
      if (!me || !requireCustomUsername(me)) return;
      const isPublished = await publishStory(payload, `${draftId}/${queue.length}`);
      onRefreshMyStory?.();
      if (!isPublished) return;
      finished.current = queue[0];
      // A draft that stays behind can still be deleted by hand.
      deleteStoryDraft(me.id, draftId).then(() => onRefreshDrafts?.(), noop);
      if (queue.length > 1) setQueue(queue.slice(1));
      else leave();
    },
    (error) => toast.show(storyErrorText(errorCode(error)), toast.LONG),
  );

  const saveDraft = useSubmit(
    async (data: StoryDraftData) => {
      if (me) {
        await saveStoryDraft(me.id, draftId, data);
        finished.current = queue[0];
        toast.show(strings.seDraftSaved);
        onRefreshDrafts?.();
      }
      leave();
    },
    () => toast.show(strings.seDraftSaveError),
  );

  function cancel() {
    finished.current = queue[0];
    if (draft) goBack();
    else setQueue([]);
  }

  /** A lock or a push can close the screen without asking. */
  async function keepWork(media: PickedMedia, data: StoryDraftData) {
    if (!me || media === finished.current) return;
    const isSameMember = watchAccount();
    await saveStoryDraft(me.id, draftId, data).catch(noop);
    if (isSameMember()) toast.show(strings.seDraftSaved);
  }

  return {
    media: queue[0],
    sound,
    open,
    chooseSound,
    publish,
    saveDraft,
    cancel,
    keepWork,
  };
}
