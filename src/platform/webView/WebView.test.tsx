/*
 * Checks which addresses a page may follow, and how the web view recovers from a lost process or a
 * lost line. `show` renders the view, and `native` reads the props that were handed to the
 * library's view, so that the tests can call its handlers as the phone would. What then happens is
 * read from the fake device or from `onError`.
 */
import { act, render, screen } from '@testing-library/react-native';

import { device } from '@/testing/device';

import { WebView } from './WebView';
import type { WebViewProps } from './WebViewProps';

const PAGE = { uri: 'https://corvanta.example/pay' };

interface Native {
  geolocationEnabled: boolean;
  onRenderProcessGone: () => void;
  onShouldStartLoadWithRequest: (request: { url: string }) => boolean;
  onError: (event: object) => void;
}

/**
 * Read anew at each call, since a render replaces the handlers.
 */
const native = () => screen.getByLabelText('A page').props as Native;
const show = (props: Partial<WebViewProps> = {}) =>
  render(<WebView source={PAGE} label="A page" {...props} />);

it.each([
  ['https://bank.example/3ds', true, []],
  ['tel:112', false, ['tel:112']],
  ['corvanta://stripe/return', false, []],
  ['javascript:alert(1)', false, []],
  ['mybank://pay?id=1', false, ['mybank://pay?id=1']],
  ['intent://pay?id=1#Intent;package=a.b;scheme=mybank;end', false, ['mybank://pay?id=1']],
  ['intent://bank.example/pay#Intent;scheme=https;end', false, ['https://bank.example/pay']],
  ['intent://pay#Intent;scheme=file;end', false, []],
])('leads a payment page to %s', async (url, isLoaded, opened) => {
  await show({ opensApps: true });
  expect(native().onShouldStartLoadWithRequest({ url })).toBe(isLoaded);
  expect(device.links.opened).toEqual(opened);
});

it('lets any other page open no app but for a call or a message', async () => {
  await show();
  for (const url of ['mybank://pay', 'mailto:help@corvanta.example'])
    expect(native().onShouldStartLoadWithRequest({ url })).toBe(false);
  expect(device.links.opened).toEqual(['mailto:help@corvanta.example']);
});

it('loads the page anew after Android has ended its process, and keeps the library’s own error page away', async () => {
  const onError = jest.fn();
  await show({ onError });
  const first = screen.getByLabelText('A page');
  await act(() => native().onRenderProcessGone());
  // Another instance proves that the view was mounted anew under a new key, not just rendered
  // again.
  expect(screen.getByLabelText('A page')).not.toBe(first);

  const preventDefault = jest.fn();
  native().onError({ preventDefault, nativeEvent: { description: 'net::ERR_FAILED' } });
  expect(preventDefault).toHaveBeenCalled();
  expect(onError).toHaveBeenCalledWith(new Error('net::ERR_FAILED'));
  expect(native().geolocationEnabled).toBe(false);
});

it('loads a page again that was opened in a tunnel', async () => {
  jest.useFakeTimers();
  const before = device.players.pageReloads;
  await show();
  const fail = (description: string) =>
    act(async () => native().onError({ preventDefault() {}, nativeEvent: { description } }));
  // This description matches `HAS_NO_LINE`, so it counts as a failed attempt and leads to a
  // reload. `net::ERR_FAILED` would only be reported.
  await fail('net::ERR_INTERNET_DISCONNECTED');
  await act(async () => jest.advanceTimersByTime(2000));
  expect(device.players.pageReloads).toBe(before + 1);
  jest.useRealTimers();
});

it('gives a page up that ends its own process again and again', async () => {
  const onError = jest.fn();
  await show({ onError });
  // The first loss counts as 0, because none came shortly before. The next three come within ten
  // seconds and make 1, 2 and 3, and 3 is above the limit of 2, so the fourth reports the error
  // instead of mounting again.
  for (let loss = 0; loss < 4; loss += 1) await act(() => native().onRenderProcessGone());
  expect(onError).toHaveBeenCalledTimes(1);
});
