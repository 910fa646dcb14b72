import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useOnUnmount } from '@/lib/useOnUnmount';
import { useSubmit } from '@/lib/useSubmit';
import { useLeaveScreen } from '@/navigation/useLeaveScreen';
import { useNewsCountry } from '@/news/countries/useNewsCountry';
import { pickers } from '@/platform/pickers';
import { toast } from '@/ui/toast';

import { composerStrings } from './composerStrings';
import { type ArticleForm, forgetPicked, publishArticle } from './publishArticle';
import type { MediaItem } from './scrubMedia';

const EMPTY: Omit<ArticleForm, 'country'> = {
  mode: 'anonymous',
  title: '',
  content: '',
  pseudonym: '',
  category: '',
  media: [],
  what: '',
  when: '',
  where: '',
};

export function useComposer() {
  const strings = usePack(composerStrings);
  const leave = useLeaveScreen();
  const [typed, setTyped] = useState(EMPTY);
  const usual = useNewsCountry();
  // Undefined until the member chooses, also when they choose none.
  const [chosen, setChosen] = useState<string | null>();
  const form = { ...typed, country: chosen === undefined ? (usual.data?.country ?? null) : chosen };

  const { submit, busy } = useSubmit(
    async () => {
      await publishArticle(form);
      toast.show(form.mode === 'anonymous' ? strings.publishedAnonymously : strings.published, toast.LONG);
      leave();
    },
    () => toast.show(strings.failed, toast.LONG),
  );

  /** The form stands still while it is being published: what changed now would be lost, or be out all the same. */
  const change = (fields: Partial<typeof EMPTY>) => {
    if (!busy) setTyped((now) => ({ ...now, ...fields }));
  };

  const setCountry = (country: string | null) => {
    if (!busy) setChosen(country);
  };

  async function addMedia() {
    if (busy) return;
    // A failed pick changes nothing, like a cancelled one.
    const [picked] = (await pickers.pickFromLibrary({ kind: 'mixed' }).catch(() => null)) ?? [];
    if (!picked) return;
    const mediaType = picked.kind === 'video' ? 'video' : 'image';
    const item = { path: picked.uri, type: picked.mimeType, mediaType } as const;
    setTyped((now) => ({ ...now, media: [...now.media, item] }));
  }

  // A publication that still runs needs the files, and deletes them itself.
  useOnUnmount(() => {
    if (!busy) forgetPicked(typed.media);
  });

  function removeMedia(item: MediaItem) {
    if (busy) return;
    change({ media: typed.media.filter((kept) => kept !== item) });
    forgetPicked([item]);
  }

  function publish() {
    if (form.title.trim() && form.content.trim()) submit();
    else toast.show(strings.incomplete);
  }

  return { form, change, setCountry, addMedia: () => void addMedia(), removeMedia, publish, busy };
}
