import { fill } from './fill';
import { isolateHandles } from './isolateHandles';

test.each([
  ['من @marco.b.', 'من \u2066@marco.b\u2069.'],
  ['إلى marco@example.com', 'إلى marco@example.com'],
  ['From @marco', 'From @marco'],
])('isolates only the handles of an Arabic text: %s', (text, shown) => {
  expect(isolateHandles(text)).toBe(shown);
});

test('a handle that fills an Arabic text is isolated with its "@"', () => {
  expect(fill('إلى @{name}', { name: 'marco' })).toBe('إلى \u2066@marco\u2069');
});
