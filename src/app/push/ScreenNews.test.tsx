import { act, waitFor } from '@testing-library/react-native';

import { emitForegroundPush } from '@/core/push/foregroundPushes';
import { goBack } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { openAndSettle, renderApp } from '@/testing/renderApp';
import { setUpSandbox } from '@/testing/sandbox';

const sandbox = setUpSandbox();

test('an open screen asks again when a push tells of its topic, and a covered one when it is seen again', async () => {
  const countOfReads = async () => (await sandbox.requests('GET relations/me')).length;
  await renderApp(sandbox);
  await openAndSettle(sandbox, screens.relationRequests);
  const before = await countOfReads();

  await act(async () => emitForegroundPush({ type: '9' }));
  await act(async () => emitForegroundPush({ kind: 'relation_request' }));
  await waitFor(async () => expect(await countOfReads()).toBe(before + 1));

  await openAndSettle(sandbox, screens.legalDocument);
  await act(async () => emitForegroundPush({ kind: 'relation_request' }));
  expect(await countOfReads()).toBe(before + 1);
  await act(async () => goBack());
  await waitFor(async () => expect(await countOfReads()).toBe(before + 2));
});
