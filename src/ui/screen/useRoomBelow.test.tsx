/*
 * Reads the `bottomOffset` of a `FormScrollView` while the fields in it ask for room and give it
 * back.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { FormScrollView } from './FormScrollView';
import { useRoomBelow } from './useRoomBelow';

function Search({ hasFound }: { hasFound: boolean }) {
  useRoomBelow(hasFound);
  return null;
}

it('keeps what is found above the keyboard, as far as the line being typed stays in view too', async () => {
  const form = (...found: boolean[]) => (
    <FormScrollView testID="form">
      {found.map((hasFound, place) => (
        <Search key={place} hasFound={hasFound} />
      ))}
    </FormScrollView>
  );
  const room = () => Number(screen.getByTestId('form').props.bottomOffset);
  const { rerender } = await render(form(false, false));
  const least = room();

  await rerender(form(true, false));
  const most = room();
  expect(most).toBeGreaterThan(least + 100);
  // One of two fields gives up its claim and the other's must still hold: a plain flag, cleared by
  // the first to go, would fail here.
  await rerender(form(true, true));
  await rerender(form(true, false));
  expect(room()).toBe(most);

  // One field still asks, but a form 130 high cannot spare the full room.
  await fireEvent(screen.getByTestId('form'), 'layout', { nativeEvent: { layout: { height: 130 } } });
  expect(room()).toBeLessThan(110);
  await rerender(form(false, false));
  expect(room()).toBe(least);
});
