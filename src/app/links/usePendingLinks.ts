import { debounce } from 'es-toolkit/function';
import { useEffect } from 'react';

import { runTasks } from '@/app/startUp/runTasks';
import { Chat } from '@/core/api/Chat';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { readId, readRecord, unwrapData } from '@/lib/read';
import { navigate, navigateByName } from '@/navigation/navigate';
import {
  type PendingLink,
  type SharedPostOptions,
  subscribePendingLink,
  subscribeSharedPost,
} from '@/navigation/pendingLinks';
import { screens } from '@/navigation/screens';

/** Lets a navigator that has just mounted settle first. */
export const LINK_DELAY_MS = 400;

async function openDirectChat(userId: string) {
  if (userId === getCurrentUser()?.id) return;
  const idRoom = readId(readRecord(unwrapData(await Chat.CreateChatSingle(userId))).id);
  if (idRoom) navigate(screens.chatMessages, { idRoom });
}

async function openLink(link: PendingLink) {
  if (link.type === 'chat') await openDirectChat(link.userId);
  else if (link.type === 'join') navigate(screens.chatJoinGroup, { code: link.code });
  else navigateByName(link.screen, link.params);
}

function openPost(postId: string, options?: SharedPostOptions) {
  navigate(screens.PostDetail, { postId, sponsored: options?.sponsored === true });
}

/** Opens every pending link, and the last of a burst of shared posts. */
export function usePendingLinks() {
  useEffect(
    () => subscribePendingLink((link) => setTimeout(() => runTasks(() => openLink(link)), LINK_DELAY_MS)),
    [],
  );

  useEffect(() => {
    const openLastPost = debounce(openPost, LINK_DELAY_MS);
    const unsubscribe = subscribeSharedPost(openLastPost);
    return () => {
      unsubscribe();
      openLastPost.cancel();
    };
  }, []);
}
