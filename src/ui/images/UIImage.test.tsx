import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { line } from '@/lib/line';

import { CachedImage } from './CachedImage';
import { UIImage } from './UIImage';

const picture = (name: string) => (
  <UIImage label={name} source={{ uri: `https://pictures.example/${name}` }} />
);
const load = () =>
  fireEvent(screen.getByLabelText('seen'), 'load', { nativeEvent: { source: { width: 1, height: 1 } } });

test('a recycled row tries a picture again that had failed, also after one that was just seen', async () => {
  await render(picture('seen'));
  await load();
  await screen.rerender(picture('lost'));
  await fireEvent(screen.getByLabelText('lost'), 'error', { nativeEvent: { error: 'offline' } });
  expect(screen.queryByLabelText('lost')).toBeNull();
  await screen.rerender(picture('seen'));
  await load();
  await screen.rerender(picture('lost'));
  expect(screen.getByLabelText('lost')).toBeOnTheScreen();
});

test('a picture that a tunnel has kept away comes by itself, and one that the server lacks is left alone', async () => {
  jest.useFakeTimers();
  const fail = (name: string, error: string) =>
    fireEvent(screen.getByLabelText(name), 'error', { nativeEvent: { error } });
  const pass = (seconds: number) => act(async () => jest.advanceTimersByTime(seconds * 1000));
  await render(picture('tunnel'));
  // Nothing else has noticed the break.
  for (const seconds of [2, 5, 10, 30, 120]) {
    await fail('tunnel', 'java.net.UnknownHostException');
    expect(screen.getByTestId('stand-in-picture')).toBeOnTheScreen();
    await pass(seconds);
  }
  await fail('tunnel', 'java.net.UnknownHostException');
  await pass(600);
  expect(screen.queryByLabelText('tunnel')).toBeNull();

  line.noteLost();
  await act(async () => line.noteHeard());
  await fireEvent(screen.getByLabelText('tunnel'), 'load', {
    nativeEvent: { source: { width: 1, height: 1 } },
  });
  expect(screen.queryByTestId('stand-in-picture')).toBeNull();

  await screen.rerender(picture('gone'));
  await fail('gone', 'HttpException(Not Found, status code: 404)');
  await pass(600);
  expect(screen.queryByLabelText('gone')).toBeNull();
  jest.useRealTimers();
});

test('a picture that cannot be loaded tells so once, or the bar of a story would begin anew with each try', async () => {
  jest.useFakeTimers();
  const onError = jest.fn();
  await render(<CachedImage source={{ uri: 'story.jpg' }} accessibilityLabel="story" onError={onError} />);
  for (const seconds of [2, 5]) {
    await fireEvent(screen.getByLabelText('story'), 'error', { nativeEvent: { error: 'no line' } });
    await act(async () => jest.advanceTimersByTime(seconds * 1000));
  }
  expect(onError).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
