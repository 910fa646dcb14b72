/*
 * Checks `problemsOf` by laying a few changed fields over a valid set, so each row expects only
 * the problems its own change causes.
 */
import { problemsOf } from './particulars';

const VALID = { name: 'Ava', surname: 'Moretti', email: 'ava@example.com', phone: '333', taxId: 'X1' };

// 'ava@example' is refused because the pattern wants a dot after the @.
test.each([
  [{}, {}],
  [
    { name: '  ', taxId: '' },
    { name: 'nameRequired', taxId: 'taxIdRequired' },
  ],
  [{ email: ' ' }, { email: 'emailRequired' }],
  [{ email: ' ava@example.com' }, { email: 'emailInvalid' }],
  [{ email: 'ava@example' }, { email: 'emailInvalid' }],
])('%j gives %j', (changes, problems) => expect(problemsOf({ ...VALID, ...changes })).toEqual(problems));
