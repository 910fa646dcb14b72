/*
 * Replies to a story with a fault set on the sending request, then counts the records that hold
 * the text: exactly one shows that the message got through and that a repeat did not add a second.
 */
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { sendStoryReply } from './sendStoryReply';

const sandbox = setUpSandbox();

it.each(['lose', 'drop'] as const)(
  'sends a story reply once when the line fails on the way: %s',
  async (fault) => {
    await signInAs(sandbox, 'ava');
    const story = {
      id: '703',
      content: '',
      files: [],
      viewedUsers: [],
      viewedUsersCount: 0,
      isHighlight: false,
    };
    await sandbox[fault]('POST conversation/:id/message');
    await sendStoryReply('2', story, 'A quokka');
    expect(await sandbox.countRecords('A quokka')).toBe(1);
  },
);
