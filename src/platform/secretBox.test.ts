/*
 * Checks that the native cipher and the browser's agree: what the native one seals, both have to
 * open to the same bytes.
 */
import { randomBytes } from './random';
import { type SecretBox, secretBox } from './secretBox';
import { secretBox as inBrowser } from './secretBox.web';

const [key, nonce] = [randomBytes(32), randomBytes(24)];
// Jest compares long arrays byte by byte, which takes a minute.
const text = (bytes: Uint8Array) => Buffer.from(bytes).toString('latin1');

// The sizes try the splitting into pieces. With 2,500,000 bytes, the second `add` gets 2,499,000
// and hands them on as 1,048,576, 1,048,576 and 401,848.
it.each([1, 1024 * 1024, 2_500_000])('seals and opens %i bytes as the browser does', (length) => {
  const plain = new Uint8Array(length).fill(7);
  const sealing = secretBox.seal(key, nonce);
  for (const piece of [plain.subarray(0, 1000), plain.subarray(1000)]) sealing.add(piece);
  const { sealed, tag } = sealing.finish();

  const open = (box: SecretBox) => {
    const opening = box.open(key, nonce, tag);
    opening.add(sealed);
    return text(opening.finish());
  };
  expect(open(inBrowser) === text(plain)).toBe(true);
  expect(open(secretBox) === text(plain)).toBe(true);

  // Comes last because `open` reads this same array: after one flipped bit, the tag no longer
  // fits.
  sealed[0]! ^= 1;
  expect(() => open(secretBox)).toThrow();
});
