/*
 * Renders the whole app with a seller on the draft page, where the stubbed store list still
 * reports the store as unverified. A foreground push alone must then turn the review notice into
 * the approval, without the page being opened again.
 */
import { act, screen } from '@testing-library/react-native';

import '@/app/startUp/prepareProcess';
import { emitForegroundPush } from '@/core/push/foregroundPushes';
import { extraScreens } from '@/navigation/extraScreens';
import { openAndSettle, renderApp } from '@/testing/renderApp';
import { setUpSandbox } from '@/testing/sandbox';

const sandbox = setUpSandbox();

it('tells a seller who waits on the page of a new store that it was approved', async () => {
  await renderApp(sandbox, 'sofia');
  await sandbox.answer('GET /market/stores', [{ id: 1, isverifyByAdmin: false }]);
  await openAndSettle(sandbox, extraScreens.zibboAiDraft, { id: '7005' });
  expect(screen.getByText(/being reviewed/)).toBeOnTheScreen();

  await act(async () => emitForegroundPush({ type: 'ZIBBO', kind: 'store_approved' }));
  expect(await screen.findByText(/Your store is approved/)).toBeOnTheScreen();
});
