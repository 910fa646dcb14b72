import { act, screen } from '@testing-library/react-native';

import { testHandle } from '@/app/sandbox/testHandle';
import { openAndSettle, renderApp } from '@/testing/renderApp';
import { groupByStart, readSampledRoutes } from '@/testing/routeSamples';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';

const TOPIC_TIMEOUT_MS = 240_000;

const sandbox = setUpSandbox();

it.each(groupByStart(readSampledRoutes(require)))(
  'mounts $title on Android',
  async ({ member, routes }) => {
    await renderApp(sandbox, member);

    for (const { name, params } of routes) {
      await openAndSettle(sandbox, name, params);
      expect({ name, crashed: screen.queryByTestId('screen-error') !== null }).toEqual({
        name,
        crashed: false,
      });
      await act(async () => testHandle.home());
    }
    await settle(sandbox);
  },
  TOPIC_TIMEOUT_MS,
);
