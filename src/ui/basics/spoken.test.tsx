/*
 * Checks what a screen reader is told by drawing real components and reading either the props of
 * the element with the button role or the calls to `announceForAccessibility`. The order of the
 * draws matters: most of these tests redraw within one tree, so that what was told before can
 * affect what is told next.
 */
import { render, screen } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';

import { IconButton } from '@/ui/buttons/IconButton';
import { View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { Notice } from '@/ui/states/Notice';

import { Pressable } from './Pressable';

test('a count or a label that has gone is taken back, which Android would go on reading out', async () => {
  const { rerender } = await render(<IconButton icon="bell" label="News" badge={3} />);
  const told = () => screen.getByRole('button').props;
  expect(told()).toMatchObject({ accessibilityLabel: 'News', accessibilityValue: { text: '3' } });
  await rerender(<IconButton icon="bell" label="News" badge={0} />);
  expect(told()).toMatchObject({ accessibilityLabel: 'News', accessibilityValue: { text: '' } });

  // Both draws reach the same mounted Pressable, and the first must carry a label: the empty
  // string stands for a label that was taken away.
  await rerender(<Pressable aria-label="Chat" />);
  await rerender(<Pressable />);
  expect(told().accessibilityLabel).toBe('');
});

test('a second line is said after a label, or what is new in it', async () => {
  // The label already says "Everyone", so `spoken` can cut the second line down to "Fans".
  const row = { title: 'Access', subtitle: 'Everyone · Fans', accessibilityLabel: 'Access: Everyone' };
  const { rerender } = await render(<ListRow {...row} onPress={jest.fn()} />);
  const told = () => screen.getByRole('button').props.accessibilityValue;
  expect(told()).toEqual({ text: 'Everyone · Fans' });
  await rerender(<ListRow {...row} spoken="Fans" onPress={jest.fn()} />);
  expect(told()).toEqual({ text: 'Fans' });
});

test.each(['danger', 'success'] as const)('what ends in %s is said as it comes', async (tone) => {
  const say = jest.spyOn(AccessibilityInfo, 'announceForAccessibility').mockImplementation();
  await render(<Notice tone={tone} title="Transfer" message="12 EUR" />);
  expect(say).toHaveBeenCalledWith('Transfer 12 EUR');
});

test('a text that stays while another view takes over its place is said once, and again when it comes back', async () => {
  const say = jest.spyOn(AccessibilityInfo, 'announceForAccessibility').mockImplementation();
  // Spying again on a method that is still spied on gives back the same mock, which may hold the
  // calls of earlier tests.
  say.mockClear();
  // Another key makes React unmount one view and mount the next in the same commit, so the text
  // itself never leaves the screen.
  const typing = (key: string) => <View key={key} role="status" aria-label="Liam is typing" />;
  const { rerender } = await render(typing('first'));
  await rerender(typing('second'));
  expect(say.mock.calls).toEqual([['Liam is typing']]);
  await rerender(<View />);
  await rerender(typing('third'));
  expect(say).toHaveBeenCalledTimes(2);
});
