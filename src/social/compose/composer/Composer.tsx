/*
 * Runs the form for a new post: it saves the fields to a draft as they change, fills in the
 * default audience and hands the post over for publishing. The keeper ties these together, as
 * autosave and `publishPost` write to the same draft through it. Submitting passes a row of
 * checks, starts the upload and leaves the screen without waiting for it.
 */
import { requireCustomUsername } from '@/accounts/profile/requireCustomUsername';
import { store } from '@/core/store/store';
import { useAppSelector } from '@/core/store/useAppSelector';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useSubtitlesOption } from '@/media/video/subtitles/useSubtitlesOption';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { composeStrings } from '@/social/compose/composeStrings';
import { isDraftEmpty, type PostFields } from '@/social/compose/form/PostFields';
import { PostFormScreen } from '@/social/compose/form/PostFormScreen';
import { usePostForm } from '@/social/compose/form/usePostForm';
import { useInUse } from '@/ui/inUse/useInUse';
import { toast } from '@/ui/toast';

import { confirmAudience } from './confirmAudience';
import type { DraftKeeper } from './createDraftKeeper';
import { publishPost } from './publishPost';
import { useAutosave } from './useAutosave';
import { useDefaultPostType } from './useDefaultPostType';
import { useSoundFromOutside } from './useSoundFromOutside';

interface Props {
  keeper: DraftKeeper;
  initial: PostFields;
  /** The post type of a draft is the member's own. */
  hasPostType: boolean;
}

export function Composer({ keeper, initial, hasPostType }: Props) {
  const { share } = useStrings();
  const strings = usePack(composeStrings);
  const user = useCurrentUser();
  const { form, fields } = usePostForm(() => initial, hasPostType);
  const isUploading = useAppSelector(({ fennikReducer }) => fennikReducer.isLoading);
  // The default is only looked up when the draft brings no type of its own. While it is loading
  // nothing can be sent, and after a failure the member is asked.
  const audience = useDefaultPostType(form, !hasPostType);
  const subtitles = useSubtitlesOption(fields.media, fields.hasSubtitles === true, (hasSubtitles) =>
    form.change({ hasSubtitles }),
  );
  // Guards the form while it is in use, so leaving depends on whether the draft could be stored.
  const mayLeave = useAutosave(keeper, form, fields);
  useSoundFromOutside(form);
  useInUse('form', mayLeave);

  async function submitPost(scheduledTime?: string) {
    // These checks stand before the audience question, so nobody is asked about a post that cannot
    // be sent anyway.
    if (!requireCustomUsername(user) || audience === 'loading') return;
    if (isDraftEmpty(fields)) return toast.show(strings.pdEmpty);
    // The member may count on a default that could not be read.
    if (audience === 'failed' && !(await confirmAudience(fields.postType))) return;
    // Read afresh: a second tap can come before the button is drawn as disabled.
    if (store.getState().fennikReducer.isLoading) return;

    // Not awaited, so the member goes on to the next screen while the upload runs.
    void publishPost(fields, keeper, {
      scheduledTime,
      // The second argument is true only for a post that goes out now, not for a scheduled one.
      wrap: (afterCreate) => subtitles.wrap(afterCreate, !scheduledTime),
    });
    navigate(screens.fennik);
  }

  return (
    <PostFormScreen
      title={strings.newPost}
      postTitle={share}
      form={form}
      fields={fields}
      extraChip={subtitles.chip}
      disabled={isUploading || audience === 'loading'}
      onSubmit={submitPost}
    />
  );
}
