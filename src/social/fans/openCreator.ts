import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';

export function openCreator(userId: string | undefined): void {
  // Without an id the hub would show the member's own profile.
  if (userId) navigate(screens.profileHubView, { userId });
}
