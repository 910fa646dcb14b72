/*
 * Checks that both pages that open from a grid show a post with the changes noted since it was
 * loaded, not as it was handed over.
 */
import { render, screen } from '@testing-library/react-native';

import { fetchPost } from '@/social/post/fetchPost';
import { postChanges } from '@/social/post/postChanges';
import { onScreenWith } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { ProfilePostsFeed } from './ProfilePostsFeed';
import { SnapingPostPage } from './SnapingPostPage';

const sandbox = setUpSandbox();

test.each([
  ['profile', ProfilePostsFeed],
  ['media', SnapingPostPage],
])(
  "a post opened from the grid of the %s is as its member left it after the grid's load",
  async (_, Page) => {
    await signInAs(sandbox, 'ava');
    const posts = [await fetchPost('101')];
    // Must come after the fetch, so that the copy handed to the page is older than the change.
    postChanges.note('101', { content: 'Corrected' });
    // One set of parameters serves both pages. `ProfilePostsFeed` reads only `posts` of it, while
    // `SnapingPostPage` needs all three.
    const page = { page: 1, nextPage: false };
    await render(<Page />, { wrapper: onScreenWith({ user_id: '4', posts, page }) });
    await settle(sandbox);
    expect(screen.getByText(/Corrected/)).toBeOnTheScreen();
  },
);
