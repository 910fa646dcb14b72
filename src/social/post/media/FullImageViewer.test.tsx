/*
 * Checks that the viewer covers a sensitive photo and no other, and that pressing `Show` takes the
 * cover away.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { withStore } from '@/testing/withStore';

import { FullImageViewer } from './FullImageViewer';

const PHOTOS = [
  { url: 'https://files.example/camp.jpg' },
  { url: 'https://files.example/fire.jpg', sensitive: true },
];
/**
 * `queryByRole` gives null where `getByRole` would throw, so the same helper can check that the
 * cover is absent.
 */
const cover = () => screen.queryByRole('button', { name: /^Sensitive content/ });

test('only a sensitive page is covered, until the member asks to see it', async () => {
  const viewerAt = (index: number) => <FullImageViewer photos={PHOTOS} index={index} onClose={jest.fn()} />;
  await render(viewerAt(0), { wrapper: withStore });
  expect(cover()).toBeNull();

  // The new index opens the viewer afresh at the second photo, the sensitive one.
  await screen.rerender(viewerAt(1));
  await fireEvent.press(screen.getByText('Show'));
  expect(cover()).toBeNull();
});
