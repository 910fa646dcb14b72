/*
 * Renders both dropdowns and presses through them as a user would, checking what reaches the
 * parent and what the trigger then reads.
 */
import { render, screen, userEvent } from '@testing-library/react-native';

import { CustomDropdown } from './CustomDropdown';
import { DropDownAsset } from './DropDownAsset';

it('reads "All Stores" until a store is picked', async () => {
  // The additional `id` shows that the parent gets its own option back, not just a label and
  // value.
  const terra = { label: 'Terra', value: 1, id: 'own field' };
  const onSelect = jest.fn();
  await render(<CustomDropdown brand options={[terra]} onSelect={onSelect} />);
  await userEvent.press(screen.getByRole('button', { name: 'All Stores' }));
  await userEvent.press(screen.getByText('Terra'));

  expect(onSelect).toHaveBeenCalledWith(terra);
  // No `value` is passed, so the new label comes from the dropdown's own last pick.
  expect(screen.queryByText('All Stores')).toBeNull();
});

it('refuses the token that the other side holds', async () => {
  const onSelectItem = jest.fn();
  await render(
    <DropDownAsset
      label="Pick"
      data={[{ token: 'USDC' }, { token: 'ETH' }]}
      itemCompare="USDC"
      onSelectItem={onSelectItem}
    />,
  );
  await userEvent.press(screen.getByText('Pick'));
  // The disabled row ignores this press, so the list stays open for the next one.
  await userEvent.press(screen.getByText('USDC'));
  await userEvent.press(screen.getByText('ETH'));

  expect(onSelectItem.mock.calls).toEqual([[{ token: 'ETH' }]]);
  expect(screen.queryByText('Pick')).toBeNull();
});
