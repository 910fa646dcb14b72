/*
 * Checks the whole path of a failing screen, from the notice and the crash report to its recovery.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { crashReporter } from '@/platform/crashReporter';
import { device } from '@/testing/device';
import { Text } from '@/ui/primitives';

import { withScreenErrorBoundary } from './withScreenErrorBoundary';

test('a screen that throws is reported under its label, and "Retry" brings it back', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const report = jest.spyOn(crashReporter, 'captureException').mockImplementation();
  const draw = jest.fn(() => <Text>Inbox</Text>);
  const Screen = withScreenErrorBoundary(draw, 'Nfts');

  // Throws on every draw, because React may try a failed render again before it turns to the
  // boundary.
  draw.mockImplementation(() => {
    throw new Error('broken');
  });
  await render(<Screen />);
  expect(screen.getByText("Couldn't load this screen")).toBeOnTheScreen();
  expect(device.app.isCovered()).toBe(false);
  expect(report).toHaveBeenCalledWith(
    new Error('broken'),
    expect.objectContaining({ tags: { errorBoundary: 'Nfts' } }),
  );

  // The screen has to be mended before the press, since retrying only draws it again.
  draw.mockReturnValue(<Text>Inbox</Text>);
  await fireEvent.press(screen.getByText('Retry'));
  expect(screen.getByText('Inbox')).toBeOnTheScreen();
});
