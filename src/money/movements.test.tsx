/*
 * Checks the same behaviour in two separate lists, wallet and bank: a payment's note is held to
 * one line until it is pressed, then shown whole.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { aMove } from '@/testing/aMove';

import { RecentActivity } from './balance/wallet/RecentActivity';
import { TxRows } from './bank/account/TxList';

const createdAt = '2026-03-01T10:00:00Z';
const reference = 'For the two chairs, the keys are with Marta on the third floor';

// Each case wraps its list in a component, so one test body serves both.
it.each([
  ['wallet', () => <RecentActivity moves={[aMove({ kind: 'transfer', createdAt, note: reference })]} />],
  [
    'bank',
    () => (
      <TxRows
        rows={[
          { id: '1', direction: 'in', kind: 'internal', status: 'executed', amount: 5, createdAt, reference },
        ]}
      />
    ),
  ],
])(
  'shows the whole of what was written with a payment once it is tapped, in the %s',
  async (_place, Rows) => {
    await render(<Rows />);
    const line = screen.getByText(/For the two chairs/);
    expect(line).toHaveProp('numberOfLines', 1);
    await fireEvent.press(line);
    // Without this prop a text has no line limit.
    expect(line).not.toHaveProp('numberOfLines');
  },
);
