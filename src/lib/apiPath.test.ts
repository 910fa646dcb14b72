/*
 * Checks that a value put into an `apiPath` template either stays one segment of the resolved URL
 * or is refused with `UnsafePathError`.
 */
import fc from 'fast-check';

import { apiPath, UnsafePathError } from './apiPath';

it.each(['', '.', '..', '\ud800'])('refuses %j', (id) => {
  expect(() => apiPath`post/${id}`).toThrow(UnsafePathError);
});

it('keeps any other value inside its own segment', () => {
  const hostile = fc.string({
    unit: fc.constantFrom('/', '\\', '.', '?', '#', '%2e', 'a', ' '),
    minLength: 1,
  });
  fc.assert(
    fc.property(hostile, (id) => {
      // These two are refused before any encoding, so no URL would come of them.
      fc.pre(id !== '.' && id !== '..');
      const { pathname } = new URL(apiPath`post/${id}/like`, 'https://api.test/v1/');
      expect(pathname.split('/').map(decodeURIComponent)).toEqual(['', 'v1', 'post', id, 'like']);
    }),
  );
});
