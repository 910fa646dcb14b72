/*
 * Checks what `readUser` makes of a sent record, and what it refuses.
 */
import { readUser } from './User';

test('types the known members, keeps the others and adds none', () => {
  const sent = {
    id: 7,
    role: '1',
    username: 5,
    cvqToken: null,
    qvrToken: 1e-7,
    created_at: '2024-05-01',
    level: 3,
  };

  // The strict comparison tells a field that is undefined from one that is absent. `String(1e-7)`
  // would give "1e-7", hence the decimal text.
  expect(readUser(sent)).toStrictEqual({
    ...sent,
    id: '7',
    role: 1,
    username: undefined,
    cvqToken: undefined,
    qvrToken: '0.0000001',
    createdAt: '2024-05-01',
  });
});

test.each([null, 'ava', {}, { username: 'ava' }])('%j is no user', (value) => {
  expect(readUser(value)).toBeUndefined();
});
