import type { StyleProp, ViewStyle } from 'react-native';

import type { FansLock } from '@/social/post/Post';

/** @provisional Stands in for the media of a locked post. */
export function LockedMedia(_props: {
  postId: string;
  lock: FansLock;
  creatorName?: string;
  style?: StyleProp<ViewStyle>;
}) {
  return null;
}
