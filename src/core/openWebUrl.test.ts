/*
 * Replaces the system's opener with a mock to check which addresses get through to it.
 */
import { Linking } from 'react-native';

import { openWebUrl } from './openWebUrl';

it('opens web addresses and nothing else', async () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  const hostile = [
    'javascript:alert(1)//https://a.test',
    'intent://scan#Intent;end',
    'corvanta://chat/1',
    'file:///data',
    '//a.test',
    'https://',
    'https:///etc',
    '',
    null,
  ];

  for (const url of hostile) expect(await openWebUrl(url)).toBe(false);
  expect(await openWebUrl(' HTTPS://a.test/Page ')).toBe(true);
  // The single call proves that no rejected address got through. The blanks are trimmed and the
  // scheme is lowercased, while the path keeps its capital.
  expect(open.mock.calls).toEqual([['https://a.test/Page']]);
});
