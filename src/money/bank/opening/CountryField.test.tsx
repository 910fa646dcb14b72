import { fireEvent, render, screen } from '@testing-library/react-native';

import { androidDepth } from '@/testing/androidDepth';
import { press } from '@/testing/press';

import { CountryField } from './CountryField';

it('keeps the keyboard open while a country is searched', async () => {
  const choose = jest.fn();
  await render(<CountryField label="Nationality" value="IT" onChange={choose} />);
  const field = () => screen.getByLabelText('Nationality');
  const depth = androidDepth(field());

  await fireEvent(field(), 'focus');
  await fireEvent.changeText(field(), 'kingd');
  expect(androidDepth(field())).toBe(depth);

  await press(/^United Kingdom/);
  expect(choose).toHaveBeenCalledWith('GB');
});
