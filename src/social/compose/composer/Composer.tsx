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
import { toast } from '@/ui/toast';

import type { DraftKeeper } from './createDraftKeeper';
import { publishPost } from './publishPost';
import { useAutosave } from './useAutosave';
import { useDefaultPostType } from './useDefaultPostType';

interface Props {
  keeper: DraftKeeper;
  initial: PostFields;
  isDraft: boolean;
}

export function Composer({ keeper, initial, isDraft }: Props) {
  const { share } = useStrings();
  const strings = usePack(composeStrings);
  const user = useCurrentUser();
  const { form, fields } = usePostForm(() => initial);
  const isUploading = useAppSelector(({ fennikReducer }) => fennikReducer.isLoading);
  const isAudienceUnknown = useDefaultPostType(form, !isDraft);
  const subtitles = useSubtitlesOption(fields.media);
  useAutosave(keeper, form, fields);

  function submitPost(scheduledTime?: string) {
    // Read afresh: a second tap can come before the button is drawn as disabled.
    if (!requireCustomUsername(user) || store.getState().fennikReducer.isLoading || isAudienceUnknown) return;
    if (isDraftEmpty(fields)) return toast.show(strings.pdEmpty);

    void publishPost(fields, keeper, {
      scheduledTime,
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
      disabled={isUploading || isAudienceUnknown}
      onSubmit={submitPost}
    />
  );
}
