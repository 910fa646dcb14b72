/*
 * Covers searching a country within a scrolling form: the field must keep its place in the native
 * tree, and room must be made for the results while they show.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { androidDepth } from '@/testing/androidDepth';
import { press } from '@/testing/press';
import { FormScrollView } from '@/ui/screen/FormScrollView';

import { CountryField } from './CountryField';

it('keeps the keyboard open while a country is searched, and what is found above it', async () => {
  const choose = jest.fn();
  await render(
    <FormScrollView>
      <CountryField label="Nationality" value="IT" onChange={choose} />
    </FormScrollView>,
  );
  // Without a scroll view this is NaN, which fails both comparisons below instead of passing one.
  const roomBelow = () =>
    Number(screen.container.queryAll(({ type }) => type === 'RCTScrollView')[0]?.props.bottomOffset);
  const field = () => screen.getByLabelText('Nationality');
  // Taken before the focus, as moving the field to another depth is what would close the keyboard.
  const depth = androidDepth(field());

  await fireEvent(field(), 'focus');
  await fireEvent.changeText(field(), 'kingd');
  expect(androidDepth(field())).toBe(depth);
  expect(roomBelow()).toBeGreaterThan(100);

  await press(/^United Kingdom/);
  expect(choose).toHaveBeenCalledWith('GB');
  // The room is given back once the list is gone.
  expect(roomBelow()).toBeLessThan(50);
});
