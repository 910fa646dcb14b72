import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';

import { toPostMusic } from '@/media/music/musicClip';
import { takePendingSound } from '@/media/music/pendingSound';
import type { PostForm } from '@/social/compose/form/usePostForm';

/** A sound that was chosen on its own page joins the post that is open, rather than the next new one. */
export function useSoundFromOutside(form: PostForm) {
  const isFocused = useIsFocused();

  useEffect(() => {
    const sound = isFocused ? takePendingSound() : null;
    if (sound) form.change({ music: toPostMusic(sound, form.state.get().media[0]?.mediaType === 'video') });
  }, [isFocused, form]);
}
