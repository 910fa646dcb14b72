/*
 * Opens a member's profile with push, as a new screen on the stack.
 */
import { push } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';

export const openMember = (userId: string) => push(screens.profileHubView, { userId });
