/*
 * Sends a post to two chats while one fault hits the message requests, then checks the toast, the
 * number of requests and the share count.
 */
import { waitFor } from '@testing-library/react-native';

import { fetchPost } from '@/social/post/fetchPost';
import { postChanges } from '@/social/post/postChanges';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { sendPostToChats } from './sendPostToChats';

const sandbox = setUpSandbox();
const POST = 'POST conversation/:id/message';

// A dropped request is made again, so 2 chats take 3 requests. After 'lose' there are just 2, so
// nothing was sent twice.
it.each([
  ['drop', 3, '105'],
  ['lose', 2, '325'],
] as const)(
  'reaches everybody once when the line fails on the way, and counts them on the card: %s, %i requests, post %s',
  async (fault, requests, postId) => {
    await signInAs(sandbox, 'ava');
    const post = await fetchPost(postId);
    await sandbox[fault](POST);
    const chats = ['501', '503'].map((roomId) => ({ key: roomId, roomId, name: roomId, avatarUrl: '' }));
    await sendPostToChats(post!, chats);
    expect(device.toasts).toEqual(['Sent to 2']);
    expect(await sandbox.requests(POST)).toHaveLength(requests);
    const counted = { numberOfShares: post!.numberOfShares + 2 };
    // The count is noted only after sendPostToChats has returned, hence the wait.
    await waitFor(() => expect(postChanges.latest(post!)).toMatchObject(counted));
    expect(await fetchPost(postId)).toMatchObject(counted);
  },
);
