import { renderHook, waitFor } from '@testing-library/react-native';

import { MINUTE_MS } from '@/lib/durations';
import { getRegion } from '@/money/region/regionStore';
import { storage } from '@/platform/storage';
import { createDraftKeeper } from '@/social/compose/composer/createDraftKeeper';
import { publishPost } from '@/social/compose/composer/publishPost';
import { EMPTY_POST } from '@/social/compose/form/PostFields';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { useSignedInDuties } from './useSignedInDuties';

jest.mock('@/platform/appState', () => ({
  ...jest.requireActual<object>('@/platform/appState'),
  whenDrawn: () => new Promise(() => {}),
}));

const sandbox = setUpSandbox();

test('what opens before the first screen is drawn loads for the region of the last time', async () => {
  await signInAs(sandbox);
  const stored = { region: 'EU', currency: 'EUR', country: 'DE', source: 'location', updatedAt: Date.now() };
  await storage.setItem('region:v1', JSON.stringify(stored));

  await renderHook(useSignedInDuties, { wrapper: withStore });
  await waitFor(() => expect(getRegion()).toEqual(stored));
});

test('a paid post that a slow server made after its answer was given up is locked while the app is open', async () => {
  await signInAs(sandbox, 'maya');
  const setInterval = jest.spyOn(globalThis, 'setInterval');
  await renderHook(useSignedInDuties, { wrapper: withStore });
  await sandbox.fail('POST post', { status: 504 });
  const fansAccess = { access: 'ppv', priceEur: 2.5 } as const;
  await publishPost({ ...EMPTY_POST, content: 'Pier', fansAccess }, createDraftKeeper('4'));
  const late = { content: 'Pier', files: [], link: '', tagUserIds: [], postType: 'public' };
  await sandbox.actAs('maya', 'POST', '/api/post', late);

  for (const [tick, periodMs] of setInterval.mock.calls) if (periodMs === MINUTE_MS) tick();
  await waitFor(async () =>
    expect(await sandbox.requests('POST fans/posts/:id/lock')).toMatchObject([{ body: fansAccess }]),
  );
});
