/*
 * Runs the network screens against the sandbox server, with failures and made-up pages queued for
 * single endpoints. The tests follow what the member sees, such as counts in tab labels, retry
 * buttons and names, and then check the recorded requests or the other member's view where the
 * screen alone proves too little.
 */
import { fireEvent, render, screen, userEvent, waitFor } from '@testing-library/react-native';
import { range } from 'es-toolkit';

import { CorvIn } from '@/jobs/client/CorvIn';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { CorvInConnectionsScreen } from './CorvInConnectionsScreen';
import { CorvInViewersScreen } from './CorvInViewersScreen';

const sandbox = setUpSandbox();

const openTab = async (name: RegExp) => userEvent.press(await screen.findByRole('tab', { name }));
/**
 * Several rows have a button of the same name, so this presses the first one.
 */
const press = async (name: string | RegExp) =>
  userEvent.press((await screen.findAllByRole('button', { name }))[0]!);

it('answers requests, whose notes it shows, and counts what is left', async () => {
  await signInAs(sandbox, 'ava');
  await sandbox.fail('GET corvin/connections/requests');
  await render(<CorvInConnectionsScreen />, { wrapper: onScreen });
  await screen.findByRole('tab', { name: 'Connections (2)' });
  // The exact match matters: the failed list must show no count at all, not even a zero.
  await openTab(/^Requests$/);
  await press('Try again');
  await screen.findByRole('tab', { name: 'Requests (2)' });
  expect(screen.getByText('We met at the design week!')).toBeOnTheScreen();
  await sandbox.fail('POST corvin/connections/:userId/accept');
  await press('Accept');
  await settle(sandbox);
  // The accept call failed, so the request has to be back in the list, or still there, for a
  // second try.
  expect(screen.getByText('Priya Raman')).toBeOnTheScreen();

  await press('Accept');
  await screen.findByRole('tab', { name: 'Connections (3)' });
  // Lets the first answer finish before the next is given, so that Decline meets the one request
  // that is left.
  await settle(sandbox);
  await press('Decline');
  expect(await screen.findByText('No requests')).toBeOnTheScreen();
  await screen.unmount();
  // Signs in as the person who asked, to see that the server has stored the connection and not
  // just the screen.
  await signInAs(sandbox, 'priya');
  expect((await CorvIn.profile('1')).connection.state).toBe('connected');
});

it('reaches all connections, also where no page tells whether it is the last', async () => {
  await signInAs(sandbox, 'ava');
  const person = (id: number) => ({ id, firstName: 'Person', lastName: String(id) });
  // The answer has only items and nothing about further pages, so the client has to judge by their
  // number.
  const answer = (from: number, to: number) =>
    sandbox.answer('GET corvin/connections', { data: { items: range(from, to).map(person) } });
  // The end of a range is not included: this page holds persons 1 to 50, the next one 51 to 53.
  // The full page leaves the count open as (50+), the short one closes it at 50 + 3 = 53.
  await answer(1, 51);
  await answer(51, 54);
  await render(<CorvInConnectionsScreen />, { wrapper: onScreen });
  await screen.findByRole('tab', { name: 'Connections (50+)' });
  await fireEvent(screen.getByText('Person 1'), 'endReached');
  await screen.findByRole('tab', { name: 'Connections (53)' });
  // No third page is asked for after the short one.
  expect((await sandbox.requests('GET corvin/connections')).map(({ query }) => query.page)).toEqual([
    '1',
    '2',
  ]);
});

it('finds members and companies by what was typed last, also while one side fails', async () => {
  await signInAs(sandbox, 'ava');
  await render(<CorvInConnectionsScreen />, { wrapper: onScreen });
  await settle(sandbox);
  await openTab(/^Discover/);
  const field = screen.getByRole('searchbox');
  // Spaces alone count as no text, so the hint stays, and the request list below starts with "no".
  await userEvent.type(field, '  ');
  expect(screen.getByText(/^Search for people and companies/)).toBeOnTheScreen();
  await userEvent.type(field, 'no');
  expect(await screen.findByText('Noah Lindqvist')).toBeOnTheScreen();
  expect(screen.getByText('Northlight Studio  ✓')).toBeOnTheScreen();

  // The member search fails for "nor" while the company search succeeds. Noah belonged to the
  // older answer and has to go, but the company found stays without an error.
  await sandbox.fail('GET user/mention-users');
  await userEvent.type(field, 'r');
  await waitFor(() => expect(screen.queryByText('Noah Lindqvist')).not.toBeOnTheScreen());
  expect(screen.getByText('Northlight Studio  ✓')).toBeOnTheScreen();
  await userEvent.type(field, 'zz');
  expect(await screen.findByText('No results')).toBeOnTheScreen();
  // Whoever the failed side would have found may well exist.
  await sandbox.fail('GET user/mention-users');
  await userEvent.clear(field);
  await userEvent.type(field, 'noah');
  // With no company found either, the failure is shown instead of an empty result. The retry
  // repeats the whole search, which is why "noah" stands twice in the requests below.
  await press('Try again');
  expect(await screen.findByText('Noah Lindqvist')).toBeOnTheScreen();
  expect(await sandbox.requests('GET corvin/companies/search')).toMatchObject([
    { query: { q: 'no', limit: '20' } },
    { query: { q: 'nor' } },
    { query: { q: 'norzz' } },
    { query: { q: 'noah' } },
    { query: { q: 'noah' } },
  ]);
});

it('shows who viewed the profile, and tells a failed count from none', async () => {
  await signInAs(sandbox, 'ava');
  await sandbox.fail('GET corvin/me/stats');
  await render(<CorvInViewersScreen />, { wrapper: onScreen });
  await settle(sandbox);
  // The viewers are there although the figures failed, so the only thing to try again is the card.
  expect(screen.getByText('Noah Lindqvist ✓')).toBeOnTheScreen();
  await press('Try again');
  expect(await screen.findByText('Profile views')).toBeOnTheScreen();
  expect(screen.getByText('this week')).toBeOnTheScreen();
});
