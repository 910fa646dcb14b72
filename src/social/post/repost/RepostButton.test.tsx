/*
 * Walks through a quote that is refused only after its sheet has been closed, and checks that the
 * typed text is back when the sheet opens again.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { readPost } from '@/social/post/readPost';
import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import { SheetHost } from '@/ui/overlays/SheetHost';

import { RepostButton } from './RepostButton';

const sandbox = setUpSandbox();

test('a quote that failed after its sheet was closed is there again', async () => {
  await signInAs(sandbox);
  const post = readPost({ id: 102, canRepost: true })!;
  await render(
    <SheetHost>
      <RepostButton post={post} />
    </SheetHost>,
    { wrapper: onScreen },
  );
  await press(/^Repost/);
  await fireEvent.press(await screen.findByText('Quote'));
  await fireEvent.changeText(screen.getByLabelText('Add a comment…'), 'Worth the climb');
  // Keeps the answer back, so that the sheet can be cancelled while the quote is still being sent.
  const release = await sandbox.hold('POST post/:id/repost');
  await sandbox.fail('POST post/:id/repost', { status: 403 });
  await press('Quote');
  await press('Cancel');
  // The sheet has to be gone before the answer is released, or the failure would reach it while it
  // is still open.
  await waitFor(() => expect(screen.queryByLabelText('Add a comment…')).toBeNull());
  await release();
  // The toast shows that the failure has been handled, so the sheet is not reopened too early.
  await waitFor(() => expect(device.toasts).toHaveLength(1));

  await press(/^Repost/);
  expect(await screen.findByDisplayValue('Worth the climb')).toBeTruthy();
});
