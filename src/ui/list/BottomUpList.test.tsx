/*
 * Tests the upright form of the list, which is drawn while the screen reader store holds true.
 * Scroll and size events are fired by hand, and the native scroll call is replaced by a counter,
 * so that each jump to the foot can be counted.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { FlatList, Text } from 'react-native';

import { createStore } from '@/lib/createStore';
import * as reader from '@/platform/screenReader';

import { BottomUpList, type BottomUpScroll } from './BottomUpList';

it('stands in the order in which it is read aloud', async () => {
  jest.replaceProperty(reader, 'screenReader', createStore(true));
  await render(
    <BottomUpList
      items={[{ id: 'newest' }, { id: 'older' }, { id: 'oldest' }]}
      above={<Text>above</Text>}
      below={<Text>below</Text>}
      renderItem={({ id }, index) => <Text>{`${index} ${id}`}</Text>}
    />,
  );
  // The data is reversed but the index is turned back: the first row drawn gets 3 - 1 - 0 = 2, its
  // place in `items`.
  const texts = screen.getAllByText(/./).map(({ props }) => props.children);
  expect(texts).toEqual(['above', '2 oldest', '1 older', '0 newest', 'below']);
});

it('comes to its foot from further up for a message that is drawn a moment later, and when it is drawn anew', async () => {
  const isReadAloud = createStore(true);
  jest.replaceProperty(reader, 'screenReader', isReadAloud);
  const scrollToEnd = jest.fn();
  jest.spyOn(FlatList.prototype, 'getNativeScrollRef').mockReturnValue({ scrollToEnd } as never);
  const scroll = createRef<BottomUpScroll>();
  await render(
    <BottomUpList
      testID="list"
      scroll={scroll}
      items={[{ id: 'newest' }]}
      renderItem={({ id }) => <Text>{id}</Text>}
    />,
  );
  const size = { layoutMeasurement: { height: 600, width: 320 }, contentSize: { height: 5000, width: 320 } };
  // This leaves 5000 - 600 - 900 = 3500 below the view, far more than 80, so the list stops
  // following.
  const nativeEvent = { ...size, contentOffset: { x: 0, y: 900 } };
  const scrollUp = () => fireEvent.scroll(screen.getByTestId('list'), { nativeEvent });
  const grow = () => fireEvent(screen.getByTestId('list'), 'contentSizeChange', 320, 5600);
  await scrollUp();
  scroll.current?.showNewest();
  await grow();
  // One jump comes from `showNewest` itself and one from the growth after it, as it turned
  // following on again.
  expect(scrollToEnd).toHaveBeenCalledTimes(2);

  await scrollUp();
  // Each switch changes the list's key and mounts it anew, which resets following although the
  // last scroll had ended it.
  await act(async () => isReadAloud.set(false));
  await act(async () => isReadAloud.set(true));
  await grow();
  expect(scrollToEnd).toHaveBeenCalledTimes(3);
});
