/*
 * Holds the state behind the import form and runs its two steps: fetching a preview for the typed
 * link, then publishing that preview with a caption. The second step needs the result of the
 * first, and a changed link drops it, so an old preview is not published under a new link. Both
 * steps put their failures into one error state, which is turned into text on the way out.
 */
import { useState } from 'react';

import { CodedError } from '@/core/http/CodedError';
import { AlreadyMadeError } from '@/core/sending/AlreadyMadeError';
import { scrollToTop } from '@/core/store/slices/appActions';
import { store } from '@/core/store/store';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { createLatest } from '@/lib/createLatest';
import { cutText } from '@/lib/cutText';
import { useIsMounted } from '@/lib/useIsMounted';
import { useOnUnmount } from '@/lib/useOnUnmount';
import { useSubmit } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { confirmAlert } from '@/platform/confirmAlert';
import type { ImportPreview } from '@/social/import/ImportPreview';
import { socialImportChanged } from '@/social/import/importStatus';
import { importStrings } from '@/social/import/importStrings';
import { SocialImport } from '@/social/import/SocialImport';
import { socialImportError } from '@/social/import/socialImportError';
import { toast } from '@/ui/toast';

import { publishImport } from './newImports';

/**
 * Compared with String.length, which counts UTF-16 units: 500 passes without a question, 501 asks
 * before the text is cut.
 */
export const MAX_CAPTION_LENGTH = 500;

export function useImport(firstLink: string, onPreviewed: () => unknown) {
  const common = useStrings();
  const strings = usePack(importStrings);
  // Made from firstLink and not from the typed link, so it stays the same while the user types.
  const what = ['social import', firstLink];
  const [link, setLink] = useTyped(what, firstLink);
  const [rightsConfirmed, setRightsConfirmed] = useState(false);
  const [preview, setPreview] = useState<ImportPreview>();
  const [error, setError] = useState<unknown>();
  // The initializer makes one object for the life of the component, so typeLink, doPreview and the
  // unmount all act on the same request.
  const [asked] = useState(createLatest);
  const isMounted = useIsMounted();
  // It would show nowhere, and hold up whoever comes back.
  useOnUnmount(asked.cancel);

  function typeLink(typed: string) {
    // A space added at either end leaves the preview and its request alone, since the link is sent
    // trimmed.
    if (typed.trim() !== link.trim()) {
      // What is shown or on its way, which may take minutes, belongs to the link before.
      asked.cancel();
      setPreview(undefined);
    }
    setLink(typed);
    setError(undefined);
  }

  const doPreview = useSubmit(
    async () => {
      if (!link.trim()) throw new CodedError('SOCIAL_BAD_LINK');
      setError(undefined);
      setPreview(undefined);
      const signal = asked.begin();
      try {
        const answer = await SocialImport.preview(link.trim(), rightsConfirmed, signal);
        if (!signal.aborted) setPreview(answer);
      } catch (failure) {
        // Whoever has left finds their link again.
        if (!signal.aborted || !isMounted()) throw failure;
      }
      // Reached also when a late answer or failure was dropped, but not when the failure was
      // thrown again.
      onPreviewed();
    },
    { what, onError: setError },
  );

  /** The post may have been longer where it comes from. */
  const mayCut = async (caption: string) =>
    caption.length <= MAX_CAPTION_LENGTH ||
    confirmAlert({
      title: strings.simCaption,
      message: fill(strings.simCaptionCut, { max: MAX_CAPTION_LENGTH }),
      confirmText: strings.simPublish,
      cancelText: common.cancel,
    });

  const doPublish = useSubmit(
    async (caption: string) => {
      // No preview, or a refused cut, ends here with false before anything is sent.
      if (!preview || !(await mayCut(caption))) return false;
      setError(undefined);
      // An import that has already been made counts as an outcome: its message goes into the
      // toast, and the refresh below still runs. Other failures are thrown again and skip all of
      // that.
      const outcome = await publishImport(preview, cutText(caption, MAX_CAPTION_LENGTH)).then(
        () => strings.simPublished,
        (failure: unknown) => {
          if (failure instanceof AlreadyMadeError) return failure.message;
          throw failure;
        },
      );
      socialImportChanged();
      store.getState().fennikReducer.onRefreshPost();
      store.dispatch(scrollToTop(true));
      toast.show(outcome, toast.LONG);
      return true;
    },
    { what, onError: setError, onDone: () => navigate(screens.fennik) },
  );

  return {
    what,
    link,
    typeLink,
    rightsConfirmed,
    setRightsConfirmed,
    preview,
    dropPreview: () => setPreview(undefined),
    doPreview,
    doPublish,
    errorText: error ? socialImportError(error, strings) : undefined,
  };
}
