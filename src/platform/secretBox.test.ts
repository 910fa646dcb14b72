import { randomBytes } from './random';
import { secretBox } from './secretBox';
import { secretBox as inBrowser } from './secretBox.web';

const [key, nonce] = [randomBytes(32), randomBytes(24)];
// Jest compares long arrays byte by byte, which takes a minute.
const text = (bytes: Uint8Array) => Buffer.from(bytes).toString('latin1');

it.each([1, 1024 * 1024, 2_500_000])('seals and opens %i bytes as the browser does', (length) => {
  const plain = new Uint8Array(length).fill(7);
  const { sealed, tag } = secretBox.seal(plain, key, nonce);

  expect(text(inBrowser.open(sealed, tag, key, nonce)) === text(plain)).toBe(true);
  expect(text(secretBox.open(sealed, tag, key, nonce)) === text(plain)).toBe(true);

  sealed[0]! ^= 1;
  expect(() => secretBox.open(sealed, tag, key, nonce)).toThrow();
});
