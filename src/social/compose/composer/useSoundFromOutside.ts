import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';

import { toPostMusic } from '@/media/music/musicClip';
import { takePendingSound } from '@/media/music/pendingSound';
import { withMusic } from '@/social/compose/form/PostFields';
import type { PostForm } from '@/social/compose/form/usePostForm';

/** A sound that was chosen on its own page joins the post that is open, rather than the next new one. */
export function useSoundFromOutside(form: PostForm) {
  const isFocused = useIsFocused();

  useEffect(() => {
    const sound = isFocused ? takePendingSound() : null;
    if (!sound) return;
    const fields = form.state.get();
    form.change(withMusic(fields, toPostMusic(sound, fields.media[0]?.mediaType === 'video')));
  }, [isFocused, form]);
}
