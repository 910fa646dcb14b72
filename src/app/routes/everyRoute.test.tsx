import { act, screen, waitFor } from '@testing-library/react-native';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { testHandle } from '@/app/sandbox/testHandle';
import { resetRoot } from '@/navigation/resets';
import { screens } from '@/navigation/screens';
import { device } from '@/testing/device';
import { isUnderKeyboard } from '@/testing/isUnderKeyboard';
import { openAndSettle, renderApp } from '@/testing/renderApp';
import { groupByStart, readSampledRoutes } from '@/testing/routeSamples';
import { setUpSandbox } from '@/testing/sandbox';
import { PATIENCE, settle } from '@/testing/settle';

import { featureRoutes } from './featureRoutes';

const sandbox = setUpSandbox();
const sampledRoutes = readSampledRoutes(require);

it('has a sample of every route', () => {
  const sampled = new Set<string>(sampledRoutes.map(({ name }) => name));
  expect(Object.keys(featureRoutes).filter((name) => !sampled.has(name))).toEqual([]);
});

/** A browser drops the shape of what has a width and a height. Android drops the width, and the page is too narrow or too wide. */
const hasOneSizeTooMany = ({ props }: { props: Record<string, unknown> }) => {
  const { width, height, aspectRatio } = StyleSheet.flatten(props.style as StyleProp<ViewStyle>) ?? {};
  return [width, height, aspectRatio].every((size) => size !== undefined && size !== 'auto');
};

/** A search stands at the head of its list, and stays in view. */
const isField = ({ type, props }: { type: string; props: Record<string, unknown> }) =>
  type === 'TextInput' && props.role !== 'searchbox';

/** What the page says in words. Figures and times change by themselves. */
const wordsOnPage = () =>
  screen.container
    .queryAll(({ type }) => type === 'Text')
    .map(({ children }) => children.filter((child) => typeof child === 'string').join(''))
    .filter((text) => /\p{L}/u.test(text) && !/\d/.test(text));

/** Pulls the screen on top while the server is down: the member is told once, and only once, that they see old content. */
async function pullInVain(title: string, isSecond = false) {
  const top = screen.container.queryAll(({ type }) => type === 'RNSScreen').at(-1);
  const list = top?.queryAll(({ props }) => Boolean(props.refreshControl))[0];
  if (!list) return;

  const before = new Set(wordsOnPage());
  const { length } = await sandbox.requests();
  device.toasts.splice(0);
  await sandbox.fail('*', { status: 503, times: Infinity });
  await act(async () => list.props.refreshControl.props.onRefresh());
  await settle(sandbox, title);
  const isAsking = (await sandbox.requests()).length > length;
  await sandbox.restore();
  if (!isAsking) return;

  const told = () => {
    const onPage = wordsOnPage().filter((text) => !before.has(text));
    const timesTold = device.toasts.length + Math.min(onPage.length, 1);
    return { title, timesTold, toasts: device.toasts, onPage };
  };
  const toldOnce = () => expect(told()).toMatchObject({ title, timesTold: 1 });
  await waitFor(toldOnce, { timeout: 10_000 }).catch((failure: unknown) => {
    // A pull may have nothing to load while the app's start still asks for something, but not twice.
    if (isSecond || told().timesTold > 0) throw failure;
    return pullInVain(title, true);
  });
}

it.each(groupByStart(sampledRoutes))('mounts $title on Android', async ({ member, routes }) => {
  await renderApp(sandbox, member);

  for (const { name, title, params, leadsTo } of routes) {
    await openAndSettle(sandbox, name, params);
    if (leadsTo) {
      // On a busy machine it looks settled between two steps, and the next page would open in the middle of the pull.
      await screen.findByText(leadsTo, {}, PATIENCE);
      await settle(sandbox, title);
    }
    expect({
      title,
      crashed: screen.queryByTestId('screen-error') !== null,
      misshapen: screen.container.queryAll(hasOneSizeTooMany).map(({ props }) => props.style),
      covered: screen.container
        .queryAll(isField)
        .filter(isUnderKeyboard)
        .map(({ props }) => props.accessibilityLabel),
    }).toEqual({ title, crashed: false, misshapen: [], covered: [] });
    await pullInVain(title);
    await act(async () => testHandle.home());
  }
  await settle(sandbox);
});

it('guards a wallet page also where a newcomer opens it before the app', async () => {
  await renderApp(sandbox);
  await act(async () => resetRoot(screens.corvantaPayHome));
  await settle(sandbox);
  await pullInVain(screens.corvantaPayHome);
});
