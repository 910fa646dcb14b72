/*
 * Checks what a member sees for each stand of the application: the invitation, the status line,
 * the document lists and the one button that fits. Applications are built through
 * `readApplication`, so the tests also cover how raw values are read.
 */
import { render, screen } from '@testing-library/react-native';

import { withStore } from '@/testing/withStore';

import { readApplication } from './CorvXApplication';
import { DriverCorvXSection } from './DriverCorvXSection';

/**
 * A day as "YYYY-MM-DD", counted from now; 86,400,000 is the number of milliseconds in a day.
 * Relative dates keep the cases valid whenever they run.
 */
const inDays = (days: number) => new Date(Date.now() + days * 86_400_000).toISOString().slice(0, 10);

/**
 * The given fields are spread last, so a case can replace any default.
 */
const show = (fields: object) =>
  render(
    <DriverCorvXSection
      loading={false}
      application={readApplication({ id: 1, type: 'NCC', plate: 'ab 123', ...fields })}
    />,
    { wrapper: withStore },
  );

it('invites whoever has not applied, once that is known', async () => {
  const view = await render(<DriverCorvXSection loading application={undefined} />, { wrapper: withStore });
  expect(screen.queryByText('Apply now')).toBeNull();
  await view.rerender(<DriverCorvXSection loading={false} application={null} />);
  expect(screen.getByRole('button', { name: 'Apply now' })).toBeOnTheScreen();
});

// The rejected case has insurance ending in 5 days as well, and so proves that fixing goes before
// updating documents. A null action means no button at all.
test.each([
  [{ status: 'PENDING' }, /^Application under review/, null],
  [{ status: 'REJECTED', insuranceExpiry: inDays(5) }, /^Changes needed/, 'Fix and resend'],
  [{ status: 'APPROVED', insuranceExpiry: inDays(20) }, /^You can drive/, 'Update documents'],
  [{ status: 'EXPIRED' }, /^A document has expired/, 'Update documents'],
])('%j shows where it stands and what to do', async (fields, title, action) => {
  await show(fields);
  expect(screen.getByText(title)).toBeOnTheScreen();
  expect(screen.getByText('AB 123')).toBeOnTheScreen();
  // A licence without a date isn't listed; a certificate without one is.
  expect(screen.getAllByText('Licence for hire')).toHaveLength(1);
  // Once in the list of documents and once in the list of expiries.
  expect(screen.getAllByText('Professional certificate')).toHaveLength(2);
  const buttons = screen.queryAllByRole('button');
  expect(buttons.map(({ props }) => props.accessibilityLabel)).toEqual(action ? [action] : []);
});
