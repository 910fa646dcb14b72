/*
 * Loads the configuration from the sandbox server and checks what follows from it: feature values,
 * the copy in storage, the seasonal layers and the feed banner. The table cases set their server
 * flags before the load that is to bring them in.
 */
import { act, render, renderHook, screen, waitFor } from '@testing-library/react-native';

import { SeasonalCorner } from '@/components/seasonal/SeasonalCorner';
import { setUpSandbox } from '@/testing/sandbox';

import { getFeature, setAppConfig } from './appConfigStore';
import { DEFAULT_FEATURES } from './features';
import { loadAppConfig } from './loadAppConfig';
import { useFennikBanner } from './season/useFennikBanner';

const sandbox = setUpSandbox();

test('a first start on a bad line still learns what the app offers', async () => {
  await sandbox.drop('app-config');
  await loadAppConfig();
  // The load has already resolved after the dropped attempt. With nothing stored it was given
  // patience, so the answer comes from a later retry that has to be waited for.
  await waitFor(() => expect(getFeature('zibboTab')).toBe(true), { timeout: 4000 });
});

test('the stored copy serves a start at which the server fails', async () => {
  await loadAppConfig();
  // Resets the values in memory but not the stored copy, so the `true` expected below can only
  // come from storage.
  setAppConfig({ configVersion: 0, features: DEFAULT_FEATURES, texts: {} });
  await sandbox.fail('app-config');

  await loadAppConfig();

  expect(getFeature('zibboTab')).toBe(true);
});

// With both flags on, Halloween wins and a single layer is drawn.
test.each([
  [{ halloween: true, blackFriday: true }, ['halloween-overlay']],
  [{ blackFriday: true }, ['black-friday-corner']],
  [{}, []],
])('a load of %j draws %j', async (flags, layers) => {
  // Drawn before the load, so the case also shows that a mounted component follows a new
  // configuration.
  await render(<SeasonalCorner />);
  await sandbox.setFlags(flags);
  await act(loadAppConfig);

  // Layers hidden from accessibility would be missing from the query without this option.
  const drawn = screen.queryAllByTestId(/overlay|corner/, { includeHiddenElements: true });
  expect(drawn.map((layer) => layer.props.testID)).toEqual(layers);
});

// The fourth case has a skin banner whose window closed in 2020, so its `visible: false` no longer
// counts and the ordinary banner returns. In the last case the feature itself is off, which leaves
// an empty text.
test.each([
  [{}, undefined, { visible: true, text: 'Gift card' }],
  [{ blackFriday: true }, undefined, { text: 'Black Friday gift card +20-30-50%', blink: true }],
  [{}, { visible: false }, { visible: false }],
  [{}, { visible: false, endAt: '2020-01-01' }, { visible: true, text: 'Gift card' }],
  [{ giftCards: false }, undefined, { visible: false, text: '' }],
])('the feed banner with %j and the skin banner %j', async (flags, fennikBanner, banner) => {
  await sandbox.setFlags(flags);
  await sandbox.run('app-config', { habillage: { fennikBanner } });
  await loadAppConfig();

  expect((await renderHook(() => useFennikBanner('en'))).result.current).toMatchObject(banner);
});
