/*
 * Drives the scrubber by its ref, as a player would, and by accessibility actions, and checks both
 * the spoken position and the seconds given to onScrubEnd.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';

import { onScreen } from '@/testing/onScreen';

import { VideoScrubber, type VideoScrubberHandle } from './VideoScrubber';

test('a screen reader hears where a video is, and moves it in steps', async () => {
  const ref = createRef<VideoScrubberHandle>();
  const onScrubEnd = jest.fn();
  await render(
    <VideoScrubber
      ref={ref}
      duration={200}
      bottomInset={0}
      onScrubStart={jest.fn()}
      onScrubEnd={onScrubEnd}
    />,
    { wrapper: onScreen },
  );
  // Queried anew each time, so it reads the latest tree.
  const slider = () => screen.getByRole('slider', { name: 'Video position' });
  await act(async () => ref.current?.setProgress(63));
  expect(slider()).toHaveAccessibilityValue({ min: 0, max: 200, now: 63, text: '1:03' });

  const step = (actionName: string) =>
    fireEvent(slider(), 'accessibilityAction', { nativeEvent: { actionName } });
  await step('increment');
  expect(onScrubEnd).toHaveBeenLastCalledWith(73);
  expect(slider()).toHaveAccessibilityValue({ now: 73, text: '1:13' });
  // Each step is 10 seconds: seven take 73 down to 3, and the eighth stops at 0 instead of -7.
  for (let count = 0; count < 8; count += 1) await step('decrement');
  expect(onScrubEnd).toHaveBeenLastCalledWith(0);
});
