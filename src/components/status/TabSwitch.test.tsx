/*
 * Checks both ways in which the selection of `TabSwitch` can move: a tap and a new `selectedTab`.
 */
import { render, screen, userEvent } from '@testing-library/react-native';

import { TabSwitch } from './TabSwitch';

it('follows its caller, and moves on a tap by itself', async () => {
  const onPress = jest.fn();
  const tabs = ['All', 'Unfulfilled', 'Unheard'] as const;
  const selected = () => screen.getByRole('tab', { selected: true });
  const { rerender } = await render(<TabSwitch tabs={tabs} selectedTab={1} onPress={onPress} />);
  expect(selected()).toHaveTextContent('Unfulfilled');

  // The prop is still 1 after this tap, so the move to the first tab comes from the component's
  // own state.
  await userEvent.press(screen.getByRole('tab', { name: 'All' }));
  expect(onPress).toHaveBeenCalledWith('All', 0);
  expect(selected()).toHaveTextContent('All');

  await rerender(<TabSwitch tabs={tabs} selectedTab={2} onPress={onPress} />);
  expect(selected()).toHaveTextContent('');
});
