/*
 * Checks how the app's configuration is read from an unknown answer, and how the seasonal skin
 * within it is normalised and then resolved. The answer is refused as a whole only for its version
 * or its features; below that level an invalid member falls away alone. The skin's resolvers take
 * the time as an argument, so no clock has to be faked.
 */
import { readAppConfig } from './AppConfig';
import { normalizeHabillage } from './season/normalizeHabillage';
import { resolveButtonColors, resolveFennikBanner } from './season/resolveHabillage';

// In turn: a version sent as text, features left out, and no answer at all.
test.each([[{ configVersion: '3', features: {} }], [{ configVersion: 3 }], [null]])(
  'refuses %j',
  (answer) => {
    expect(readAppConfig(answer)).toBeUndefined();
  },
);

// The text "false" is truthy and switches a feature on, while null counts as not sent and leaves
// the default. The last two cases show zibboDrive following corvEat until it is named itself.
test.each([
  [
    { zibboTab: 'false', fennikCreateFab: 0 },
    { zibboTab: true, fennikCreateFab: false },
  ],
  [
    { zibboTab: null, zwipostLogin: null },
    { zibboTab: false, zwipostLogin: true },
  ],
  [{ corvEat: true }, { zibboDrive: true }],
  [{ corvEat: true, zibboDrive: false }, { zibboDrive: false }],
])('reads the features %j', (features, expected) => {
  expect(readAppConfig({ configVersion: 1, features })?.features).toMatchObject(expected);
});

test('keeps only the known, short texts', () => {
  // The label is one character over the limit of 40, the scope is no text and `other` is no known
  // key, so the trimmed title alone is left.
  const texts = { fundPageTitle: ' Packs ', fundButtonLabel: 'x'.repeat(41), zwipostScope: 7, other: 'a' };
  expect(readAppConfig({ configVersion: 1, features: {}, texts })?.texts).toEqual({ fundPageTitle: 'Packs' });
});

describe('the skin', () => {
  // Every case mixes or isolates invalid members. Texts sent under `cn` are kept under `zh`, and a
  // nested object among the params is dropped without harm to its neighbours.
  test.each([
    [{ bgColor: ' #aabbcc ', textColor: '#abc', dotColor: 'red' }, { bgColor: '#AABBCC' }],
    [{ texts: { cn: '好', en: 'x'.repeat(41) } }, { texts: { zh: '好' } }],
    [{ icon: '🎃🎃🎃🎃', endAt: 'soon' }, { icon: '🎃🎃🎃🎃' }],
    [{ icon: '🎃🎃🎃🎃🎃', visible: 'yes' }, undefined],
    [{ action: { type: 'url', url: 'http://a.example' } }, undefined],
    [{ action: { type: 'screen', screen: '1Up' } }, undefined],
    [
      { action: { type: 'screen', screen: ' Cart ', params: { id: 1, deep: {} } } },
      { action: { type: 'screen', screen: 'Cart', params: { id: 1 } } },
    ],
  ])('drops each invalid member of %j on its own', (fennikBanner, kept) => {
    // A banner of which nothing is left takes the whole skin with it, so undefined is expected as
    // it stands.
    expect(normalizeHabillage({ fennikBanner })).toEqual(kept && { fennikBanner: kept });
  });

  const timeWindow = { startAt: '2026-11-03T00:00:00Z', endAt: '2026-12-01T00:00:00Z' };
  const [start, end] = [Date.parse(timeWindow.startAt), Date.parse(timeWindow.endAt)];

  test('colours buttons from the start of its window up to its end, and only in their own mode', () => {
    const buttons = { ...timeWindow, pink: { bg: '#000000' } };
    const coloursAt = (now: number) => resolveButtonColors({ buttons }, 'pink', now);

    expect([start - 1, start, end].map(coloursAt)).toEqual([null, buttons.pink, null]);
    expect(resolveButtonColors({ buttons }, 'dark', start)).toBeNull();
    expect(resolveButtonColors({ buttons: { ...buttons, enabled: false } }, 'pink', start)).toBeNull();
  });

  // The app's `cn` finds the text under `zh`, Italian has none and gets the English one, and from
  // the end of the window on the built-in wording returns.
  test.each([
    ['cn', start, '好'],
    ['it', start, 'Sale'],
    ['cn', end, 'GROW YOUR NETWORK'],
  ])('words the banner for %s at %i', (language, now, text) => {
    const fennikBanner = { ...timeWindow, texts: { en: 'Sale', zh: '好' } };
    expect(resolveFennikBanner({ fennikBanner }, language, now).text).toBe(text);
  });
});
