import { useState } from 'react';

import type { PickedMedia } from '@/core/media/PickedMedia';
import { createStore } from '@/lib/createStore';
import { useStore } from '@/lib/useStore';
import { withChanges, withKey } from '@/social/compose/media/formMedia';

import type { FormMedia, PostFields, PostType } from './PostFields';

function createPostForm(initial: PostFields, hasPostType: boolean) {
  const state = createStore(initial);
  const isPostTypeChosen = createStore(hasPostType);

  function change(changes: Partial<PostFields>) {
    if ('postType' in changes) isPostTypeChosen.set(true);
    state.update((fields) => ({ ...fields, ...changes }));
  }
  const changeMedia = (next: (media: FormMedia[]) => FormMedia[]) =>
    change({ media: next(state.get().media) });

  return {
    state,
    isPostTypeChosen,
    change,
    /** A default that arrives late never overrides the member's own choice. */
    suggestPostType(postType: PostType) {
      if (!isPostTypeChosen.get()) change({ postType });
    },
    addMedia: (items: readonly PickedMedia[]) => changeMedia((media) => [...media, ...items.map(withKey)]),
    removeMedia: (key: string) => changeMedia((media) => media.filter((item) => item.key !== key)),
    /** Changes that arrive for an item that is gone are dropped. */
    updateMedia: (key: string, changes: Partial<PickedMedia>) =>
      changeMedia((media) => media.map((item) => (item.key === key ? withChanges(item, changes) : item))),
  };
}

export type PostForm = ReturnType<typeof createPostForm>;

/** `form` never changes, so slow work may hold on to it; `fields` is what to draw. */
export function usePostForm(makeInitial: () => PostFields, hasPostType = false) {
  const [form] = useState(() => createPostForm(makeInitial(), hasPostType));
  return { form, fields: useStore(form.state) };
}
