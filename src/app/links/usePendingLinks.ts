/*
 * Takes links, posts and held moves out of their pending stores and turns them into navigation,
 * for as long as the app is mounted and unlocked. Each link goes by its type: a chat or a member
 * needs a request first, while the others route at once. Failures of those two requests end in a
 * toast, since by then there is no screen to show them.
 */
import { useEffect } from 'react';

import { pushIsForOtherAccount } from '@/accounts/saved/accountPush';
import { routePush } from '@/app/push/openFromPush';
import { blockErrorText } from '@/chat/embed/blockErrorText';
import { fetchPrivateRoom } from '@/chat/embed/roomsApi';
import { generateShortLink, Link } from '@/core/links/shareLinks';
import { openShopLink } from '@/core/links/shopLinks';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { searchMembers } from '@/core/user/searchMembers';
import { getPack } from '@/i18n/usePack';
import { getStrings } from '@/i18n/useStrings';
import { whileUnlocked } from '@/navigation/appLock';
import { arrive, arriveForAnybody, clearTheWay, onMoveWaits } from '@/navigation/clearTheWay';
import {
  heldMoves,
  type PendingLink,
  setPendingLink,
  setPendingSharedPost,
  type SharedPostOptions,
  subscribePendingLink,
  subscribeSharedPost,
} from '@/navigation/pendingLinks';
import { screens } from '@/navigation/screens';
import { isOnTop, watchScreen } from '@/navigation/watchScreen';
import { leaveStrings } from '@/ui/inUse/leaveStrings';
import { toast } from '@/ui/toast';

import { deliverLater } from './deliverLater';

async function openDirectChat(userId: string) {
  if (userId === getCurrentUser()?.id) return;
  // Taken before the request, so that a move made while the room is being fetched shows
  // afterwards. Someone who has moved to a screen other than a chat is still brought to the room.
  const isStillHere = watchScreen();
  const room = await fetchPrivateRoom(userId);
  if (!room) throw new Error('the chat has no room');
  // Whoever has opened another chat meanwhile stays in it.
  const isElsewhere = !isStillHere() && [screens.chatMessages, screens.GroupChatMessage].some(isOnTop);
  if (!isElsewhere) arrive(screens.chatMessages, { idRoom: room.id });
}

async function openMember(username: string) {
  const found = await searchMembers(username);
  // A search can return near matches, so the whole name has to agree, letter case aside: 'Maya'
  // finds 'maya' but not 'maya2'.
  const member = found.find((user) => user.username?.toLowerCase() === username.toLowerCase());
  if (!member) throw new Error('nobody has this username');
  openShopLink(generateShortLink(Link.profile, member.id));
}

/** No screen opens that could tell it. */
function tellOfFailure(error: unknown) {
  const strings = getStrings();
  toast.show(blockErrorText(error, strings) ?? strings.somethingWrong, toast.LONG);
}

async function openLink(link: PendingLink) {
  // The catch covers this type and the next, whose functions throw when there is no room or no
  // such member.
  if (link.type === 'chat') await openDirectChat(link.userId).catch(tellOfFailure);
  else if (link.type === 'member') await openMember(link.username).catch(tellOfFailure);
  else if (link.type === 'join') arriveForAnybody(screens.chatJoinGroup, { code: link.code });
  else if (link.type === 'push') await routePush(link.push);
  // The account has changed while the link waited.
  else if (link.push && pushIsForOtherAccount(link.push)) await routePush(link.push);
  else if (link.push) arrive(link.screen, link.params);
  else arriveForAnybody(link.screen, link.params);
}

function openPost(postId: string, options?: SharedPostOptions) {
  arriveForAnybody(screens.PostDetail, { postId, sponsored: options?.sponsored === true });
}

/** Opens what came from outside while the app is mounted and unlocked: every link, and the last of a burst of posts. */
export function usePendingLinks() {
  useEffect(
    () =>
      whileUnlocked(() => {
        // All four subscriptions start together on unlocking, and the function returned below ends
        // them together. Without it, a second unlocking would add a second set, and each link
        // would open twice.
        const stops = [
          onMoveWaits(() => toast.show(getPack(leaveStrings).waits, toast.LONG)),
          deliverLater(heldMoves, clearTheWay),
          deliverLater({ send: setPendingLink, subscribe: subscribePendingLink }, openLink),
          deliverLater({ send: setPendingSharedPost, subscribe: subscribeSharedPost }, openPost, {
            onlyLast: true,
          }),
        ];
        return () => stops.forEach((stop) => stop());
      }),
    [],
  );
}
