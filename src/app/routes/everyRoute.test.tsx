import { act, screen } from '@testing-library/react-native';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { testHandle } from '@/app/sandbox/testHandle';
import { isUnderKeyboard } from '@/testing/isUnderKeyboard';
import { openAndSettle, renderApp } from '@/testing/renderApp';
import { groupByStart, readSampledRoutes } from '@/testing/routeSamples';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';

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

it.each(groupByStart(sampledRoutes))('mounts $title on Android', async ({ member, routes }) => {
  await renderApp(sandbox, member);

  for (const { name, title, params } of routes) {
    await openAndSettle(sandbox, name, params);
    expect({
      title,
      crashed: screen.queryByTestId('screen-error') !== null,
      misshapen: screen.container.queryAll(hasOneSizeTooMany).map(({ props }) => props.style),
      covered: screen.container
        .queryAll(isField)
        .filter(isUnderKeyboard)
        .map(({ props }) => props.accessibilityLabel),
    }).toEqual({ title, crashed: false, misshapen: [], covered: [] });
    await act(async () => testHandle.home());
  }
  await settle(sandbox);
});
