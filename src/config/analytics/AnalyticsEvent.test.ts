/*
 * Checks what may leave the phone as analytics: plain event names, properties free of personal
 * data, and the events that stand for certain requests to the server.
 */
import { FennikBaseUrl, StoreBaseUrl } from '@/core/http/baseUrls';

import { eventName, harmlessProps } from './AnalyticsEvent';
import { eventOfRequest } from './eventOfRequest';

test('names are made plain', () => {
  expect([' Sign Up! ', '!!!'].map(eventName)).toEqual(['sign_up', 'event']);
});

test('nothing personal gets into the properties', () => {
  // Each member is caught by its own rule: `email` and `codeLen` by their keys, the others by an
  // @, a link in capitals and a long hexadecimal number.
  const personal = {
    email: 'a',
    codeLen: 6,
    to: 'a@b.c',
    note: 'see HTTPS://a.b',
    from: `0x${'a'.repeat(40)}`,
  };

  expect(harmlessProps({ ...personal, amount: 5, ok: false, tab: ' feed ', rate: NaN })).toEqual({
    amount: 5,
    ok: false,
    tab: 'feed',
  });
  expect(harmlessProps(personal)).toBeUndefined();
});

// A query or a closing slash does not matter, but the method does.
test.each([
  ['post', `${FennikBaseUrl}post`, 'post_create'],
  ['post', `${FennikBaseUrl}post/12/react?x=1`, 'like'],
  ['post', `${StoreBaseUrl}order/`, 'order_create'],
  ['post', `${StoreBaseUrl}review/report`, 'report_send'],
  ['post', `${FennikBaseUrl}post/gen-upload-url`, undefined],
  ['get', `${FennikBaseUrl}post`, undefined],
])('%s %s stands for %s', (method, url, event) => {
  expect(eventOfRequest({ method, url })).toBe(event);
});
