/*
 * Pins how texts are found: an unknown or missing language reads as English, a placeholder without
 * a value stays visible, and an unknown key comes back as itself. Inherited names such as
 * 'toString' are no keys.
 */
import { hasShopConnectorsKey, shopConnectorsText } from './shopConnectorsText';

test.each([
  ['en', 'lastSync', { when: '12 Mar, 10:05' }, 'Last sync 12 Mar, 10:05'],
  [undefined, 'lastSync', undefined, 'Last sync {when}'],
  ['xx', 'productsN', { n: 12 }, '12 products on Zibbo'],
  ['en', 'err_NEW_CODE', undefined, 'err_NEW_CODE'],
])('in %s says %s', (lang, key, vars, text) => expect(shopConnectorsText(lang, key, vars)).toBe(text));

test('knows which server codes have a text', () => {
  expect(['err_TIMEOUT', 'warn_MISSING_READ', 'err_NEW_CODE', 'toString'].map(hasShopConnectorsKey)).toEqual([
    true,
    true,
    false,
    false,
  ]);
});
