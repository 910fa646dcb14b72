import { fireEvent, render, screen } from '@testing-library/react-native';

import { BrandScreenHeader } from './BrandScreenHeader';
import { SellerOption } from './SellerOption';
import { SellerSectionHeader } from './SellerSectionHeader';

it('names the screen without drawing its title, and shows only the buttons that do something', async () => {
  const onAdd = jest.fn();
  await render(<BrandScreenHeader eyebrow="Seller mode" title="Orders" onAdd={onAdd} />);
  expect(screen.queryByText('Orders')).toBeNull();
  expect(screen.getByRole('heading', { name: 'Orders' })).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: 'Back' })).toBeNull();

  await fireEvent.press(screen.getByRole('button', { name: 'Add' }));
  expect(onAdd).toHaveBeenCalledTimes(1);
});

it('links to all of a section only when there is somewhere to go', async () => {
  const { rerender } = await render(<SellerSectionHeader title="Stores" viewAllLabel="View all" />);
  expect(screen.queryByRole('button')).toBeNull();
  await rerender(<SellerSectionHeader title="Stores" viewAllLabel="View all" onPressViewAll={jest.fn()} />);
  expect(screen.getByRole('button')).toBeOnTheScreen();
});

it('is a radio row only where one of several is chosen', async () => {
  const { rerender } = await render(<SellerOption label="Edit" />);
  expect(screen.getByRole('button', { name: 'Edit' })).toBeOnTheScreen();
  await rerender(<SellerOption label="Edit" selected={false} />);
  expect(screen.getByRole('radio', { name: 'Edit', checked: false })).toBeOnTheScreen();
});
