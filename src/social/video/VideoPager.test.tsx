/*
 * Mounts the pager on the second of two pages, sends it layout heights by hand and looks for that
 * page's text.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { Text } from '@/ui/primitives';

import { VideoPager } from './VideoPager';

it('keeps its pages, and so its place, while a browser measures nothing under another screen', async () => {
  await render(
    <VideoPager
      ref={null}
      pages={[{ id: 'sailing' }, { id: 'city' }]}
      index={1}
      onIndexChange={jest.fn()}
      refreshing={false}
      onRefresh={jest.fn()}
      renderPage={({ id }) => <Text>{id}</Text>}
    />,
  );
  // Nothing is laid out in a test, so the height has to come from a made event.
  const measure = (height: number) =>
    fireEvent(screen.getByTestId('video-pager'), 'layout', { nativeEvent: { layout: { height } } });

  await measure(800);
  await measure(0);
  expect(screen.getByText('city')).toBeOnTheScreen();
});
