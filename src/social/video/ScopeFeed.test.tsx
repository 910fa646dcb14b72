import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { Fennik } from '@/core/api/Fennik';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { ScopeFeed } from './ScopeFeed';

const sandbox = setUpSandbox();
const video = (id: number, content: string) => ({
  id,
  content,
  files: [{ url: `https://media.example/${id}.mp4`, mimetype: 'video/mp4' }],
});

test('a pull shows the video that is new', async () => {
  await signInAs(sandbox, 'ava');
  const list = [video(1, 'Old')];
  jest.spyOn(Fennik, 'getPost').mockImplementation(async () => ({ data: { list: [...list] } }));
  await render(
    <ScopeFeed
      scope="for-you"
      leading={[]}
      hiddenPostIds={new Set()}
      isCleared={false}
      bottomInset={0}
      onClear={jest.fn()}
      onHidden={jest.fn()}
    />,
    { wrapper: onScreen },
  );
  const pager = await screen.findByTestId('video-pager');
  await fireEvent(pager, 'layout', { nativeEvent: { layout: { height: 800, width: 360 } } });
  await screen.findByText('Old');

  list.unshift(video(2, 'New'));
  await act(async () => screen.getByTestId('video-pager').props.refreshControl.props.onRefresh());
  await settle(sandbox);
  expect(await screen.findByText('New')).toBeVisible();
  expect(screen.queryByText('Old')).toBeNull();
});
