/*
 * Joins the stored article, the usual country, the picker and the publishing call into what the
 * composer screen needs. Edits go through `useArticle` and come back as a new `form`, which is
 * checked and then handed to `publishArticle`. Unanswered tries are stored with the article
 * itself, so the next attempt can look for them first.
 */
import { AlreadyMadeError } from '@/core/sending/AlreadyMadeError';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useIsMounted } from '@/lib/useIsMounted';
import { useSubmit } from '@/lib/useSubmit';
import { goBack } from '@/navigation/navigate';
import { useNewsCountry } from '@/news/countries/useNewsCountry';
import { files } from '@/platform/files';
import { pickers } from '@/platform/pickers';
import { useFieldProblems } from '@/ui/inputs/useFieldProblems';
import { askToLeave } from '@/ui/inUse/askToLeave';
import { useWayOut } from '@/ui/inUse/useWayOut';
import { outcomeText } from '@/ui/screen/outcomeText';
import { toast } from '@/ui/toast';

import { composerStrings } from './composerStrings';
import { type ArticleForm, publishArticle } from './publishArticle';
import { ARTICLE, useArticle } from './useArticle';

export function useComposer() {
  const strings = usePack(composerStrings);
  const { article, hasWork, outlivesScreen, change, addMedia, replaceMedia, discard } = useArticle();
  const isMounted = useIsMounted();
  const usual = useNewsCountry();
  const { country, unanswered, ...typed } = article;
  // An undefined country falls back to the usual one, while null is the member's own choice of
  // none and stays null.
  const form: ArticleForm = {
    ...typed,
    country: country === undefined ? (usual.data?.country ?? null) : country,
  };

  const { fieldNeeded, somethingWentWrong } = useStrings();
  const fields = useFieldProblems({
    title: form.title.trim() ? undefined : fieldNeeded,
    content: form.content.trim() ? undefined : fieldNeeded,
  });

  const picking = useSubmit(
    async () => {
      const [picked] = (await pickers.pickFromLibrary({ kind: 'mixed' })) ?? [];
      if (!picked) return;
      const mediaType = picked.kind === 'video' ? 'video' : 'image';
      // If the screen is gone by the time a file is picked, no article takes it in, so it is
      // removed from the phone.
      if (isMounted()) addMedia({ path: picked.uri, type: picked.mimeType, mediaType });
      else await files.remove(picked.uri).catch(() => undefined);
    },
    () => toast.show(somethingWentWrong),
  );

  const publishing = useSubmit(
    async () => {
      if (!fields.check()) {
        toast.show(strings.incomplete);
        return false;
      }
      const keepUnanswered = (tries: typeof unanswered) => change({ unanswered: tries });
      await publishArticle(form, { unanswered, keepUnanswered, replaceMedia });
      toast.show(form.mode === 'anonymous' ? strings.publishedAnonymously : strings.published, toast.LONG);
      return true;
    },
    {
      what: ARTICLE,
      after: [picking],
      onError: (error) =>
        toast.show(
          error instanceof AlreadyMadeError ? error.message : outcomeText(error, strings.failed),
          toast.LONG,
        ),
      onDone: goBack,
    },
  );

  // No warning is due for an article that outlives its screen, since leaving does not lose it.
  useWayOut({ isChanged: hasWork && !outlivesScreen, isUnderWay: publishing.busy });

  async function cancel() {
    if (hasWork && !(await askToLeave('form'))) return;
    // Emptying the article also makes the subscription in `useArticle` remove its photos and
    // videos from the phone.
    discard();
    goBack();
  }

  return {
    form,
    fields,
    change,
    picking,
    removeMedia: replaceMedia,
    publishing,
    cancel,
  };
}
