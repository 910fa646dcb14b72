/*
 * Checks how tokens are judged usable, decoded and timed, with tokens built on the spot whose
 * signature is a dummy, since nothing here verifies one.
 */
import { decodeTokenClaims, isTokenExpired, isUsableToken, tokenUserId } from './jwt';

const tokenWith = (claims: unknown) => `h.${Buffer.from(JSON.stringify(claims)).toString('base64url')}.s`;

test('a usable token has three parts that are not empty', () => {
  const texts = ['a.b.c', ' a.b.c ', 'a.b', 'a.b.c.d', 'a..c', '', 'Bearer', 'NULL', '[object Object]', null];
  expect(texts.filter(isUsableToken)).toEqual(['a.b.c', ' a.b.c ']);
});

test('claims are read from unpadded base64url', () => {
  // The note encodes to both "_" and "-", and the 34-byte payload needs two "=" added back before
  // atob.
  expect(tokenUserId(tokenWith({ note: '???>>>~', data: { id: 7 } }))).toBe('7');
});

test.each(['a.b.c', 'a.%%%.c', tokenWith(5)])('%s has no claims and never expires', (token) => {
  expect(decodeTokenClaims(token)).toBeNull();
  expect(isTokenExpired(token)).toBe(false);
});

// Without a skew the default of 30 seconds applies: (1000 - 30) * 1000 = 970_000 is the first
// expired millisecond.
test.each([
  [969_999, undefined, false],
  [970_000, undefined, true],
  [999_999, 0, false],
  [1_000_000, 0, true],
])('at %i ms with a skew of %p, a token good until second 1000 is expired: %p', (now, skew, isExpired) => {
  const clock = jest.spyOn(Date, 'now').mockReturnValue(now);
  expect(isTokenExpired(tokenWith({ exp: 1000 }), skew)).toBe(isExpired);
  clock.mockRestore();
});
