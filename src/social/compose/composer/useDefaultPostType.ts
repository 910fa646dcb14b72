import { useEffect } from 'react';

import { useLoad } from '@/lib/useLoad';
import { useStore } from '@/lib/useStore';
import { getContentSettings } from '@/social/compose/contentSettingsApi';
import type { PostForm } from '@/social/compose/form/usePostForm';

const POST_TYPE_OF = { public: 'Public', followers: 'Friend', only_me: 'Private' } as const;

/** Offers the member's default audience to a new post, and tells how that went until the member has chosen one. */
export function useDefaultPostType(form: PostForm, isWanted: boolean) {
  const isChosen = useStore(form.isPostTypeChosen);
  const { data, status } = useLoad(isWanted ? ['content-settings'] : null, () => getContentSettings());

  useEffect(() => {
    if (data) form.suggestPostType(POST_TYPE_OF[data.defaultPostVisibility]);
  }, [form, data]);

  return isChosen ? 'ready' : status;
}
