/*
 * Checks what follows a failed load: whether the app tries again by itself or leaves that to the
 * member. The first two tests run the whole app, let single paths fail or drop the line, and wait
 * for a later success in the log or on the page. The others render one screen inside FailedLoads
 * with a recorder as its value, which notes for each failure whose turn the next try is.
 */
import { act, render, screen, waitFor } from '@testing-library/react-native';
import { noop } from 'es-toolkit';
import type { ReactElement } from 'react';

import { FailedLoads } from '@/lib/failedLoads';
import { line } from '@/lib/line';
import { CardsTab } from '@/money/bank/cards/CardsTab';
import { screens } from '@/navigation/screens';
import { MyFoodOrdersScreen } from '@/services/food/orders/MyFoodOrdersScreen';
import { CorvXHomeBody } from '@/services/rides/home/CorvXHomeBody';
import { MyRidesScreen } from '@/services/rides/ride/MyRidesScreen';
import { StaysBookingsScreen } from '@/services/stays/guest/StaysBookingsScreen';
import { StaysPropertyScreen } from '@/services/stays/guest/StaysPropertyScreen';
import { PostSettingsScreen } from '@/settings/account/content/PostSettingsScreen';
import { device } from '@/testing/device';
import { hurryIntervals } from '@/testing/hurryIntervals';
import { onScreenWith } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { openAndSettle, renderApp } from '@/testing/renderApp';
import { setUpSandbox } from '@/testing/sandbox';
import { PATIENCE } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

const sandbox = setUpSandbox();

it('asks again for whatever a screen leaves out after one failed look, without a word about it', async () => {
  hurryIntervals();
  await renderApp(sandbox);
  const leftOut = [
    [
      'CorvantaPayHome',
      {},
      [
        'wallet-offline/packages',
        'wallet-offline/transfers',
        'wallet-offline/rewards',
        'giftcards/mine',
        'bank/status',
        'user/me/vcvq-balance',
        'user/me/legacy-migration',
      ],
    ],
    [
      screens.chatMessages,
      { idRoom: 501 },
      [
        'conversation/:id/pinned-messages',
        'conversation/:id/starred',
        'conversation/:id/scheduled',
        'user/users-online',
      ],
    ],
    [
      'ProfileHub',
      {},
      [
        'user/follow/:id/count',
        'story-highlight/user/:id',
        'channels/by-user/:id',
        'relations/me',
        'user/me/engagement-points',
      ],
    ],
    ['Fennik', {}, ['user/suggestion-users', 'post/suggested-reels']],
    ['ZibboHome', {}, ['/market/affiliate/partners', '/market/partner-shops', '/market/stores/top-sellers']],
  ] as const;

  for (const [name, params, paths] of leftOut) {
    // Set before the screen opens, so that the failure is already waiting when it asks.
    for (const path of paths) await sandbox.fail(`GET ${path}`, { status: 503 });
    await openAndSettle(sandbox, name, params);
    for (const path of paths)
      await waitFor(async () => {
        const statuses = (await sandbox.requests(`GET ${path}`)).map(({ status }) => status);
        // Only what follows the last 503 counts. From [200, 503, 200] this gives 1 and leaves
        // [200]; from [200, 503] nothing is left, and the wait goes on. A success before the
        // failure proves nothing.
        const failedAt = statuses.lastIndexOf(503);
        expect({ name, path, failedAt, after: statuses.slice(failedAt + 1) }).toEqual({
          name,
          path,
          failedAt: expect.any(Number),
          after: expect.arrayContaining([200]),
        });
        // Needed because -1 is a number too. For a path that never failed, slice(0) is the whole
        // list, and [200] would pass the check above.
        expect(failedAt).not.toBe(-1);
      }, PATIENCE);
  }
});

it('shows what a tunnel has kept away once the line is back', async () => {
  hurryIntervals();
  await renderApp(sandbox, 'sofia');
  const keptAway = [
    ['AiVideoStudio', /videos today$/],
    ['ZibboAiWizard', 'A few questions'],
  ] as const;

  for (const [name, text] of keptAway) {
    await sandbox.drop('*', { times: Infinity });
    await openAndSettle(sandbox, name);
    // Shows that the text depends on the line. If it were there already, the wait below would pass
    // at once.
    expect({ name, shown: screen.queryAllByText(text).length }).toEqual({ name, shown: 0 });
    // The line has to work before it is reported as heard, or a try set off by the report would be
    // dropped as well.
    await sandbox.restore();
    await act(async () => line.noteHeard());
    await waitFor(() => expect(screen.queryAllByText(text)).not.toHaveLength(0), PATIENCE);
  }
});

/** Notes after each failure whether the next try comes soon, or is theirs. */
async function renderHeard(view: ReactElement) {
  // Returned as it is and filled further after the render, so a test can wait for later entries.
  const tries: string[] = [];
  // Ignores the error and the repeat it is given, so nothing is tried again from here. A missing
  // flag counts as 'soon'.
  const hear = (_error: unknown, _repeat: unknown, isTold?: boolean) => {
    tries.push(isTold ? 'theirs' : 'soon');
    return noop;
  };
  await render(<FailedLoads value={hear}>{view}</FailedLoads>, { wrapper: onScreenWith({ id: '1' }) });
  return tries;
}

it.each<{ view: ReactElement; path: string; shown: RegExp }>([
  { view: <MyRidesScreen />, path: 'corvx/rides', shown: /^Taxi/ },
  { view: <CorvXHomeBody />, path: 'corvx/market', shown: /^Taxi/ },
  { view: <MyFoodOrdersScreen />, path: 'corveat/orders', shown: /^Pizza Isola/ },
  { view: <StaysBookingsScreen />, path: 'stays/bookings', shown: /^Cabin by/ },
  { view: <StaysPropertyScreen />, path: 'stays/properties/:id', shown: /^Registration/ },
  {
    view: <CardsTab holder="Ava" sandbox={false} />,
    path: 'bank/cards/:id/authorizations',
    shown: /^Libreria/,
  },
])(
  'leaves the next try to the member only where they can ask for it: $path',
  async ({ view, path, shown }) => {
    await signInAs(sandbox, 'ava');
    // Only the first read is lost; the one behind 'Try again' has to get through.
    await sandbox.drop(`GET ${path}`);
    const tries = await renderHeard(view);
    await screen.findByText('Try again');
    // Nothing has loaded yet and the page offers the button, so the next try is noted as the
    // member's.
    expect(tries).toEqual(['theirs']);

    await press('Try again');
    await screen.findAllByText(shown);
    // This time the content is on the page already. Coming back from the background asks anew, and
    // that failure has to be noted as 'soon', with the first entry unchanged.
    await sandbox.drop(`GET ${path}`);
    await act(async () => device.app.setState('background'));
    await act(async () => device.app.setState('active'));
    await waitFor(() => expect(tries).toEqual(['theirs', 'soon']));
  },
);

it('leaves no try to the member where they only read that it failed', async () => {
  await signInAs(sandbox, 'ava');
  await sandbox.drop('GET user/me/content-settings');
  const tries = await renderHeard(<PostSettingsScreen />);
  // The toast marks the moment when the failure has been told. The entry still has to be 'soon':
  // being told in words doesn't hand the next try to the member.
  await waitFor(() => expect(device.toasts).toHaveLength(1));
  expect(tries).toEqual(['soon']);
});
