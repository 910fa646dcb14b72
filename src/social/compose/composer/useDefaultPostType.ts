import { useEffect } from 'react';

import { useLoad } from '@/lib/useLoad';
import { useStore } from '@/lib/useStore';
import { getContentSettings } from '@/social/compose/contentSettingsApi';
import type { PostForm } from '@/social/compose/form/usePostForm';

const POST_TYPE_OF = { public: 'Public', followers: 'Friend', only_me: 'Private' } as const;

/** Offers the member's default audience to a new post. Answers whether the post must still wait for it. */
export function useDefaultPostType(form: PostForm, isWanted: boolean): boolean {
  const isChosen = useStore(form.isPostTypeChosen);
  const { data, status } = useLoad(isWanted ? ['content-settings'] : null, getContentSettings);

  useEffect(() => {
    if (data) form.suggestPostType(POST_TYPE_OF[data.defaultPostVisibility]);
  }, [form, data]);

  return status === 'loading' && !isChosen;
}
