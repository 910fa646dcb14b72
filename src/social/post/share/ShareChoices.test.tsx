/*
 * Renders the choices without their sheet against a sandbox and checks two things a member would
 * notice: the copied link leads back to the post, and a search that failed is not reported as one
 * that found nobody.
 */
import { render, screen, userEvent } from '@testing-library/react-native';
import { noop } from 'es-toolkit';

import { parseSharedPostIdFromUrl } from '@/core/links/parseLinks';
import { readPost } from '@/social/post/readPost';
import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { ShareChoices } from './ShareChoices';

const sandbox = setUpSandbox();

it('copies a link that opens the post', async () => {
  await signInAs(sandbox);
  // There is no sheet here whose hiding could be waited for, so closeThen runs the copy at once.
  await render(
    <ShareChoices
      post={readPost({ id: 7 })!}
      closeThen={(copy) => copy()}
      onClose={noop}
      onShareExternal={noop}
    />,
    { wrapper: onScreen },
  );
  await press('Copy link');
  expect(parseSharedPostIdFromUrl(device.phone.clipboard)).toBe('7');
});

it('does not call a friend unknown whom a bad line kept from being found', async () => {
  await signInAs(sandbox);
  const post = readPost({ id: 7 })!;
  await render(<ShareChoices post={post} closeThen={noop} onClose={noop} onShareExternal={noop} />, {
    wrapper: onScreen,
  });
  // The drop applies to every attempt, so that a retry cannot turn the failure into a result.
  await sandbox.drop('GET user', { times: Infinity });
  await userEvent.type(screen.getByPlaceholderText('Search people and chats'), 'zoe');
  await screen.findByText('Couldn’t load this');
  expect(screen.queryByText('No results')).toBeNull();
});
