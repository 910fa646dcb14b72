/*
 * Checks where an Arabic text gets invisible direction marks, first from `isolateHandles` alone
 * and then through `fill`, which calls it before it puts the values in.
 */
import { fill } from './fill';
import { isolateHandles } from './isolateHandles';

test.each([
  ['من @marco.b.', 'من \u2066@marco.b\u2069.'],
  ['إلى marco@example.com', 'إلى marco@example.com'],
  ['From @marco', 'From @marco'],
  ['+{n}% مكافأة', '\u2066+{n}%\u2069 مكافأة'],
])('isolates only what has a sign in an Arabic text: %s', (text, shown) => {
  expect(isolateHandles(text)).toBe(shown);
});

// A sign in the text is isolated with U+2066 together with its placeholder; a sign that comes with
// the value gets U+2068 from `fill`. A plain "marco" needs neither.
test.each([
  ['إلى @{name}', 'marco', 'إلى \u2066@marco\u2069'],
  ['إلى {name}', '@marco', 'إلى \u2068@marco\u2069'],
  ['التوصيل {name}', '€2.90', 'التوصيل \u2068€2.90\u2069'],
  ['إلى {name}', 'marco', 'إلى marco'],
  ['To {name}', '@marco', 'To @marco'],
])('what fills an Arabic text stays with its sign: %s, %s', (text, name, shown) => {
  expect(fill(text, { name })).toBe(shown);
});
