/*
 * Checks `lazyComponent` at the two points where loading ahead matters: a prepared component is
 * drawn at once, and a failed load is not kept, so the next mount asks for it again.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useLayoutEffect } from 'react';

import { ScreenErrorBoundary } from '@/ui/errors/ScreenErrorBoundary';
import { Text } from '@/ui/primitives';

import { lazyComponent } from './lazyComponent';

test('what was prepared is there from the first draw', async () => {
  const drawn: string[] = [];
  const Named = ({ name }: { name: string }) => {
    // Layout effects run in tree order within one commit. Had `Lazy` waited for its load, 'second'
    // would come first.
    useLayoutEffect(() => void drawn.push(name), [name]);
    return null;
  };
  const Lazy = lazyComponent(async () => Named);
  await act(async () => Lazy.prepare());
  await render(
    <>
      <Lazy name="first" />
      <Named name="second" />
    </>,
  );
  expect(drawn).toEqual(['first', 'second']);
});

test('a load that failed, also ahead, is tried again by "Retry"', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  // Fails both the load ahead, whose error is swallowed, and the one on mounting, which reaches
  // the boundary.
  const load = jest.fn().mockRejectedValue(new Error('offline'));
  const Lazy = lazyComponent(load);
  await act(async () => Lazy.prepare());
  await render(
    <ScreenErrorBoundary>
      <Lazy />
    </ScreenErrorBoundary>,
  );
  load.mockResolvedValue(() => <Text>Inbox</Text>);
  await fireEvent.press(await screen.findByText('Retry'));
  expect(await screen.findByText('Inbox')).toBeOnTheScreen();
});
