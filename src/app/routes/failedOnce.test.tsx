import { act, screen, waitFor } from '@testing-library/react-native';

import { line } from '@/lib/line';
import { screens } from '@/navigation/screens';
import { hurryIntervals } from '@/testing/hurryIntervals';
import { openAndSettle, renderApp } from '@/testing/renderApp';
import { setUpSandbox } from '@/testing/sandbox';
import { PATIENCE } from '@/testing/settle';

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
    for (const path of paths) await sandbox.fail(`GET ${path}`, { status: 503 });
    await openAndSettle(sandbox, name, params);
    for (const path of paths)
      await waitFor(async () => {
        const statuses = (await sandbox.requests(`GET ${path}`)).map(({ status }) => status);
        const failedAt = statuses.lastIndexOf(503);
        expect({ name, path, failedAt, after: statuses.slice(failedAt + 1) }).toEqual({
          name,
          path,
          failedAt: expect.any(Number),
          after: expect.arrayContaining([200]),
        });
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
    expect({ name, shown: screen.queryAllByText(text).length }).toEqual({ name, shown: 0 });
    await sandbox.restore();
    await act(async () => line.noteHeard());
    await waitFor(() => expect(screen.queryAllByText(text)).not.toHaveLength(0), PATIENCE);
  }
});
