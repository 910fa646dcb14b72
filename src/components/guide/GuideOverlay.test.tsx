/*
 * Runs the guide through its store and overlay, from the automatic start to a skip and a restart,
 * and then checks where the card is placed.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { GuideOverlay } from './GuideOverlay';
import { maybeAutoStartGuide, startGuide } from './guideStore';
import { guideTargetRef } from './guideTargets';
import { placeGuideCard } from './placeGuideCard';

test('the guide starts by itself once, rings its target, and can be started again', async () => {
  // Stands in for a mounted control. `live` is the only target registered, so only the first step
  // has something to ring.
  guideTargetRef('live')({ measureInWindow: (answer) => answer(20, 40, 44, 44) });
  await render(<GuideOverlay />);

  await act(maybeAutoStartGuide);
  expect(screen.getByText('1 of 7')).toBeOnTheScreen();
  // The ring reaches 6 beyond the control on every side: 20 - 6, 40 - 6 and 44 + 12.
  expect(await screen.findByTestId('guide-ring')).toHaveStyle({ left: 14, top: 34, width: 56 });

  await fireEvent.press(screen.getByText('Next'));
  expect(screen.getByText('2 of 7')).toBeOnTheScreen();
  expect(screen.queryByTestId('guide-ring')).toBeNull();

  await fireEvent.press(screen.getByText('Skip'));
  // Skipping stored the guide as seen, so this start does nothing, while `startGuide` below does
  // not look at that mark.
  await act(maybeAutoStartGuide);
  expect(screen.queryByText('Skip')).toBeNull();

  await act(async () => startGuide());
  expect(screen.getByText('1 of 7')).toBeOnTheScreen();
});

// The card is 300 wide here. Without a target, left is (390 - 300) / 2 and top is 400 - 110.
test.each([
  ['centred without a target', undefined, { left: 45, top: 290 }],
  ['below a target at the left edge', { x: 0, y: 40, w: 44, h: 44 }, { left: 16, top: 98 }],
  ['above a target at the bottom right', { x: 346, y: 700, w: 44, h: 44 }, { left: 74, top: 486 }],
])('the card is %s', (_, target, place) => {
  expect(placeGuideCard({ width: 390, height: 800 }, target)).toMatchObject(place);
});
