/*
 * Checks the kit through what a user or a screen reader meets: roles, names and visible text.
 * Three tests cover how optional props change the header, the section link and the option row. The
 * last one runs `NarrowedList` on a real growing source with a fake fetch, and follows the limits
 * that are requested.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { range } from 'es-toolkit';

import { useGrowingList } from '@/lib/useGrowingList';
import { Text } from '@/ui/primitives';

import { BrandScreenHeader } from './BrandScreenHeader';
import { NarrowedList } from './NarrowedList';
import { SellerOption } from './SellerOption';
import { SellerSectionHeader } from './SellerSectionHeader';

it('names the screen without drawing its title, and shows only the buttons that do something', async () => {
  const onAdd = jest.fn();
  await render(<BrandScreenHeader eyebrow="Seller mode" title="Orders" onAdd={onAdd} />);
  // The title must exist as a heading's name but not as text.
  expect(screen.queryByText('Orders')).toBeNull();
  expect(screen.getByRole('heading', { name: 'Orders' })).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: 'Back' })).toBeNull();

  await fireEvent.press(screen.getByRole('button', { name: 'Add' }));
  expect(onAdd).toHaveBeenCalledTimes(1);
});

it('links to all of a section only when there is somewhere to go', async () => {
  const { rerender } = await render(<SellerSectionHeader title="Stores" viewAllLabel="View all" />);
  // A label without a handler is not enough: the component then draws just its spacer.
  expect(screen.queryByRole('button')).toBeNull();
  await rerender(<SellerSectionHeader title="Stores" viewAllLabel="View all" onPressViewAll={jest.fn()} />);
  expect(screen.getByRole('button')).toBeOnTheScreen();
});

it('is a radio row only where one of several is chosen', async () => {
  const { rerender } = await render(<SellerOption label="Edit" />);
  expect(screen.getByRole('button', { name: 'Edit' })).toBeOnTheScreen();
  // `false` rather than `undefined` is what turns the row into a radio.
  await rerender(<SellerOption label="Edit" selected={false} />);
  expect(screen.getByRole('radio', { name: 'Edit', checked: false })).toBeOnTheScreen();
});

it('searches on from one tap until something turns up, and looks through no more than a hundred rows', async () => {
  // Records the limit of each request. The source asks for a longer list each time, not for the
  // next slice, so the last limit tells how far the search got.
  const asked = jest.fn();
  function Search({ wanted }: { wanted: number }) {
    const source = useGrowingList(['numbers'], async (limit) => {
      asked(limit);
      // The call is recorded before this check, so the third request itself is the one that
      // throws.
      if (asked.mock.calls.length === 3) throw new Error('offline');
      // Ids run from 0 to `limit - 1`, so No. 44 needs a limit of at least 45.
      return range(limit).map((id) => ({ id }));
    });
    return (
      <NarrowedList
        isNarrowed
        source={source}
        items={source.items.filter(({ id }) => id === wanted)}
        emptyIcon="package"
        emptyTitle=""
        renderItem={({ item }) => <Text>{`No. ${item.id}`}</Text>}
      />
    );
  }
  const { rerender } = await render(<Search wanted={44} />);
  const searchOn = async () => fireEvent.press(await screen.findByRole('button', { name: 'Search further' }));
  await searchOn();
  // The third request fails.
  await fireEvent.press(await screen.findByRole('button', { name: 'Try again' }));
  await screen.findByText('No. 44');
  // The match ended the search, well short of the hundred rows that the tap allowed.
  expect(asked).toHaveBeenLastCalledWith(50);

  // Nothing will match now, so the row limit alone has to stop the search: 50 loaded rows + 100 =
  // 150.
  await rerender(<Search wanted={1000} />);
  await searchOn();
  await waitFor(() => expect(asked).toHaveBeenLastCalledWith(150));
  // Lets pending effects and promises settle, so that a request beyond 150 would show up in the
  // check below.
  await act(async () => {});
  expect(asked).toHaveBeenLastCalledWith(150);
});
