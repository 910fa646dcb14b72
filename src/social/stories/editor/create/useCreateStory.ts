import { noop } from 'es-toolkit';
import { useRef, useState } from 'react';

import { requireCustomUsername } from '@/accounts/profile/requireCustomUsername';
import type { PickedMedia } from '@/core/media/PickedMedia';
import type { PostMusic } from '@/core/media/PostMusic';
import { AlreadyMadeError } from '@/core/sending/AlreadyMadeError';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { watchAccount } from '@/lib/accountChange';
import { useSubmit } from '@/lib/useSubmit';
import { goBack } from '@/navigation/navigate';
import { newStoryDraftId, type StoryDraftData } from '@/social/stories/drafts/StoryDraft';
import { deleteStoryDraft, saveStoryDraft } from '@/social/stories/drafts/storyDrafts';
import { storyErrorText } from '@/social/stories/editor/errorTexts';
import type { StoryPublishPayload } from '@/social/stories/editor/output/StoryPublishPayload';
import type { CreateStoryParams } from '@/social/stories/editor/routes';
import { storyEditorStrings } from '@/social/stories/editor/storyEditorStrings';
import { errorCode } from '@/social/stories/stickers/stickerApi';
import { outcomeText } from '@/ui/screen/outcomeText';
import { toast } from '@/ui/toast';

import { publishStory } from './publishStory';

/** The road of a story from its pick to the server, or into a draft. */
export function useCreateStory({ draft, onRefreshMyStory, onRefreshDrafts }: CreateStoryParams) {
  const strings = usePack(storyEditorStrings);
  const me = useCurrentUser();
  /** Keeps the drafts, also when the account is left before the screen has gone. */
  const [author, setAuthor] = useState(me);
  if (!author && me) setAuthor(me);
  const [draftId, setDraftId] = useState(() => draft?.id ?? newStoryDraftId());
  const [sound, setSound] = useState<PostMusic | null>(null);
  /** The first is in the editor, and the others follow it one at a time. */
  const [queue, setQueue] = useState(draft ? [draft.data.media] : []);
  /** The last whose work was published, kept or discarded. */
  const finished = useRef<PickedMedia>(undefined);
  const isKeptAhead = useRef(false);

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
      if (!me || !requireCustomUsername(me)) return false;
      const isPublished = await publishStory(payload, draftId);
      onRefreshMyStory?.();
      if (!isPublished) return false;
      finished.current = queue[0];
      // A draft that stays behind can still be deleted by hand.
      deleteStoryDraft(me.id, draftId).then(() => onRefreshDrafts?.(), noop);
      return true;
    },
    {
      what: ['story', draftId],
      onError: (error) =>
        toast.show(
          error instanceof AlreadyMadeError
            ? error.message
            : // Whoever read that it isn't published would discard it, and leave the story up.
              outcomeText(error, storyErrorText(errorCode(error))),
          toast.LONG,
        ),
      onDone() {
        if (queue.length <= 1) return goBack();
        setDraftId(newStoryDraftId());
        setQueue(queue.slice(1));
      },
    },
  );

  const saveDraft = useSubmit(
    async (data: StoryDraftData) => {
      if (author) {
        await saveStoryDraft(author.id, draftId, data);
        finished.current = queue[0];
        toast.show(strings.seDraftSaved);
        onRefreshDrafts?.();
      }
    },
    { onError: () => toast.show(strings.seDraftSaveError), onDone: goBack },
  );

  function cancel() {
    finished.current = queue[0];
    if (author && isKeptAhead.current) {
      // What was kept while the editor was still there is discarded too.
      const undone = draft
        ? saveStoryDraft(author.id, draftId, draft.data)
        : deleteStoryDraft(author.id, draftId);
      undone.then(() => onRefreshDrafts?.(), noop);
    }
    if (draft) return goBack();
    // What is picked next is another story.
    setDraftId(newStoryDraftId());
    setQueue([]);
  }

  /** A lock or a push can close the screen without asking, and the phone the app while it is behind others. */
  async function keepWork(media: PickedMedia, data: StoryDraftData, isStillHere: boolean) {
    if (!author || media === finished.current) return true;
    const isSameMember = watchAccount();
    isKeptAhead.current ||= isStillHere;
    const isKept = await saveStoryDraft(author.id, draftId, data).then(
      () => true,
      () => false,
    );
    if (isSameMember() && !isStillHere) toast.show(isKept ? strings.seDraftSaved : strings.seDraftSaveError);
    return isKept;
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
