/*
 * Checks `stripSecrets` on plain texts, on nested fields and on errors, including what has to stay
 * readable.
 */
import { stripSecrets } from './stripSecrets';

// Length decides for hex: 64 digits are hidden as a possible key, while the 40 of a wallet address
// stay. The phrase row has twelve words, the fewest that count.
it.each([
  ['refused eyJhbGci.eyJzdWIi.c2ln', 'refused [hidden]'],
  ['join#CVRQ1.a_b-c failed', 'join#[hidden] failed'],
  ['api/giftcards/shares/QXGS-0501-3D5C-8A14/claim', 'api/giftcards/shares/[hidden]/claim'],
  ['Authorization: Bearer abc', 'Authorization: Bearer [hidden]'],
  ['corvanta://auth/magic?token=abc&lang=it', 'corvanta://auth/magic?token=[hidden]&lang=it'],
  [`bad key 0x${'ab'.repeat(32)}`, 'bad key [hidden]'],
  [`Invalid: ${'abandon '.repeat(11)}about`, 'Invalid: [hidden]'],
  [`No funds at 0x${'ab'.repeat(20)}`, `No funds at 0x${'ab'.repeat(20)}`],
])('turns %j into %j', (text, expected) => {
  expect(stripSecrets(text)).toBe(expected);
});

// `hasPassword` matches by name but survives as a boolean, and `shipping` survives because `pin`
// only counts as a whole name or after a few set prefixes.
it('hides secret fields at any depth and keeps the rest', () => {
  expect(
    stripSecrets({
      list: [
        {
          refreshToken: 'r',
          pin: 1234,
          'x-cv-member': 'm',
          inviteToken: 'i',
          hasPassword: true,
          shipping: 'dhl',
        },
      ],
    }),
  ).toEqual({
    list: [
      {
        refreshToken: '[hidden]',
        pin: '[hidden]',
        'x-cv-member': '[hidden]',
        inviteToken: '[hidden]',
        hasPassword: true,
        shipping: 'dhl',
      },
    ],
  });
});

it('drops the request that an HTTP error carries, and survives a cycle', () => {
  const error = Object.assign(new Error('Status 401'), { config: { data: 'password=x' } });
  const extra: Record<string, unknown> = { error };
  // The depth limit ends this cycle: after six levels the copy holds `[hidden]` instead of another
  // object.
  extra.self = extra;

  expect(stripSecrets(extra).error).toHaveProperty('message', 'Status 401');
  expect(stripSecrets(extra).error).not.toHaveProperty('config');
});
