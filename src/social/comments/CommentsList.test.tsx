/*
 * Slows both reads of the post page, fires like pushes at it faster than those reads can finish,
 * and checks that the post and its comments still appear.
 */
import { act, render, screen } from '@testing-library/react-native';
import { delay } from 'es-toolkit';

import { emitForegroundPush } from '@/core/push/foregroundPushes';
import { onScreenWith } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { CommentsList } from './CommentsList';

const sandbox = setUpSandbox();

it('shows the post and its comments also while likes come faster than the line answers', async () => {
  await signInAs(sandbox);
  for (const look of ['GET post/:id', 'GET post/:id/comment'])
    await sandbox.delay(look, 300, { times: Infinity });
  await render(<CommentsList />, { wrapper: onScreenWith({ item: { id: '101' } }) });
  await act(async () => {
    // Twenty pushes 100 ms apart span two seconds, and about three of them land within one 300 ms
    // read. A page that began again at each push would have nothing to show at the end.
    for (let like = 0; like < 20; like++) {
      emitForegroundPush({ notifyType: 'POST_LIKE' });
      await delay(100);
    }
  });
  expect(screen.getByText(/Up at 4:30/)).toBeOnTheScreen();
  expect(screen.getByText('La mejor hora del día.')).toBeOnTheScreen();
  await settle(sandbox);
});
