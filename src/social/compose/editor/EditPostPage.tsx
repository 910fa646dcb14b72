/*
 * Turns an existing post into a form, keeps what the member changes under the post's id while it
 * is unsaved, and sends it through `savePostEdit`. Two versions stand side by side: `opened`, the
 * post as last loaded, and the form's fields; only the difference between them counts as the
 * member's edit. A load while the page is watched moves `opened` on to the newest version and
 * carries the form along. After a save the edited post is marked and the member is taken back.
 */
import { isEmptyObject } from 'es-toolkit';
import { useState } from 'react';

import { readFailure } from '@/core/http/readFailure';
import { useEdits } from '@/core/sending/useEdits';
import { useLocale } from '@/i18n/appLanguage';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { changedFields } from '@/lib/ownChanges';
import { useLoadWhile } from '@/lib/useLoadWhile';
import { useSubmit } from '@/lib/useSubmit';
import { goBack, returnTo } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useIsWatched } from '@/navigation/useIsWatched';
import { useRouteParams } from '@/navigation/useRouteParams';
import { crashReporter } from '@/platform/crashReporter';
import { commentStrings } from '@/social/comments/commentStrings';
import { composeStrings } from '@/social/compose/composeStrings';
import { isDraftEmpty, type PostFields } from '@/social/compose/form/PostFields';
import { PostFormScreen } from '@/social/compose/form/PostFormScreen';
import { usePostForm } from '@/social/compose/form/usePostForm';
import { fmtWhen } from '@/social/compose/schedule/scheduleTime';
import { markPostEdited } from '@/social/post/actions/editedPosts';
import { useWayOut } from '@/ui/inUse/useWayOut';
import { CustomLoader } from '@/ui/states/CustomLoader';
import { toast } from '@/ui/toast';

import { editableFields, editedLink } from './postEditBody';
import { fetchNewest, PostDeletedError, savePostEdit, unmeasured } from './savePostEdit';

export function EditPostPage() {
  const { post, viewFullPost, snapingPost } = useRouteParams(screens.editpost);
  const { save: saveTitle } = useStrings();
  const strings = usePack(composeStrings);
  const { postDeleted } = usePack(commentStrings);
  const locale = useLocale();
  const what = ['post', post.id];
  const [opened, setOpened] = useState(() => editableFields(post));
  const { form: start, change: keepUnsaved, ...unheard } = useEdits(what, opened);
  const { form, fields } = usePostForm(() => start);
  // What was changed on another phone since shows too, unless the member has changed it here by then. It waits while
  // one of the photos is in the photo editor.
  useLoadWhile(useIsWatched(), async (signal) => {
    const newest = await fetchNewest(post);
    if (!newest || signal.aborted) return;
    // The form is asked for its state here because `fields` dates from the render that started the
    // load, and the member may have typed during the fetch.
    const [typed, now] = [unmeasured(opened, form.state.get()), editableFields(newest)];
    // The base moves together with the form. If it stayed behind, what another phone changed would
    // later pass for the member's own edit.
    setOpened(now);
    form.change(changedFields(typed, unheard.draw(typed, now)));
  });
  const typed = unmeasured(opened, fields);

  const save = useSubmit(
    async (scheduledTime?: string) => {
      // A post may consist of an attached link alone, which no form field shows. `isDraftEmpty`
      // would call it empty, so `editedLink` is asked as well.
      if (isDraftEmpty(fields) && !editedLink(post, fields)) {
        toast.show(strings.pdEmpty);
        return false;
      }
      keepUnsaved(typed);
      // `savePostEdit` fetches the post once more and calls this with that version, so the edit
      // lands on what is stored at the time of saving, not on `opened`.
      const edit = (newest: PostFields) => unheard.merge(typed, newest);
      const edited = await unheard.hear(typed, savePostEdit(post, edit, scheduledTime));
      markPostEdited(edited);
      return edited;
    },
    {
      what,
      onError(error) {
        // The error itself holds the request, and so the token.
        crashReporter.addBreadcrumb({
          category: 'post.edit',
          level: 'error',
          message: `Error uploading to S3: ${readFailure(error).message}`,
        });
        toast.show(error instanceof PostDeletedError ? postDeleted : strings.pdActionFailed);
      },
      onDone(edited) {
        // `viewFullPost` wins if both are set, and each screen takes the edited post under a param
        // name of its own.
        if (viewFullPost) returnTo(screens.viewFullPost, { data: edited });
        else if (snapingPost) returnTo(screens.snapingPost, { editpost: edited });
        else goBack();
      },
    },
  );

  const close = useWayOut({
    // What could not be saved is there again when the member comes back.
    isChanged: !isEmptyObject(changedFields(start, typed)),
    isUnderWay: save.busy,
  });

  return (
    <>
      <PostFormScreen
        title={strings.editPost}
        postTitle={saveTitle}
        form={form}
        fields={fields}
        writtenAt={fmtWhen(post.createdAt, locale)}
        disabled={save.busy}
        sending={save}
        onBack={() => void close()}
        onSubmit={save.submit}
      />
      {save.busy && <CustomLoader />}
    </>
  );
}
