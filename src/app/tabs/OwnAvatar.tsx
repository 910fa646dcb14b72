/*
 * Shows the current user's avatar at a given size, passing the cleaned URL through `useWithBust`
 * before it reaches `Avatar`.
 */
import { cleanProfileUrl } from '@/core/format/urls';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { useWithBust } from '@/core/upload/mediaBust';
import { Avatar } from '@/ui/images/Avatar';

export function OwnAvatar({ size }: { size: number }) {
  const user = useCurrentUser();
  return <Avatar uri={useWithBust(cleanProfileUrl(user?.avatarUrl))} size={size} />;
}
