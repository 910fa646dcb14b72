/*
 * Pins down which problem the credential checks report first, and how they treat blanks and
 * capitals.
 */
import { checkNewEmail, checkPasswords } from './credentialChecks';

// Six blanks count as length 0, and " short" as 5, although both have six characters. The
// confirmation is compared with its blanks.
it.each([
  ['', 'sunflower', 'sunflower', 'pwRequired'],
  ['old', '      ', '      ', 'pwTooShort'],
  ['old', ' short', ' short', 'pwTooShort'],
  ['old', 'sunflower', 'sunflower ', 'pwMismatch'],
  ['old', ' sunflower', ' sunflower', undefined],
])('checks the passwords "%s", "%s", "%s": %s', (current, next, confirmation, problem) => {
  expect(checkPasswords({ current, next, confirmation }, 'change')).toBe(problem);
});

it.each([
  ['', '', 'ceEmailRequired'],
  ['a b@c.it', 'a b@c.it', 'ceEmailInvalid'],
  ['a@c', 'a@c', 'ceEmailInvalid'],
  ['a@c.it', 'A@c.it', 'ceEmailMismatch'],
])('checks the addresses "%s", "%s": %s', (address, confirmation, problem) => {
  expect(checkNewEmail(address, confirmation)).toBe(problem);
});
