/*
 * Checks that the card keeps its figures when a reload fails, and gives them up when the day
 * changes. The sandbox answers with 3 of 5 actions unless a test sets another answer.
 */
import { act, render, screen } from '@testing-library/react-native';

import { createEmitter } from '@/lib/createEmitter';
import { DAY_MS } from '@/lib/durations';
import { tickMinuteClock } from '@/lib/minuteClock';
import { RecordNews } from '@/lib/recordNews';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { ShopConsoleToday } from './ShopConsoleToday';

const sandbox = setUpSandbox();

it('still shows the actions of today when they cannot be read again', async () => {
  // Stands in for the news that makes the card load again, so that the test chooses the moment.
  const news = createEmitter();
  await signInAs(sandbox, 'sofia');
  await render(
    <RecordNews value={news.subscribe}>
      <ShopConsoleToday />
    </RecordNews>,
  );
  await screen.findByText('3/5');
  // Set after the first figures are on screen, so that the reload is what fails.
  await sandbox.drop('GET /rewards/me/shop/operations');
  await act(async () => news.emit());
  await settle(sandbox);
  // The second request proves that a reload was tried. Without this, the test would pass even if
  // the news were ignored.
  expect(await sandbox.requests('GET /rewards/me/shop/operations')).toHaveLength(2);
  screen.getByText('3/5');
});

it('takes the work of yesterday for none of today', async () => {
  await signInAs(sandbox, 'sofia');
  const worked = { actionsToday: 5, actionsRequired: 5, workedDay: true, streakDays: 5 };
  await sandbox.answer('GET /rewards/me/shop/operations', { data: worked });
  await render(<ShopConsoleToday />);
  await screen.findByText('✓ DAY WORKED');
  // The argument still reads the real time, so the clock stands one day ahead from here on.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + DAY_MS);
  // The card learns of the new day from this tick, as nothing else makes it look at the clock.
  await act(async () => tickMinuteClock());
  await screen.findByText('3/5');
  expect(screen.queryByText('✓ DAY WORKED')).toBeNull();
});
