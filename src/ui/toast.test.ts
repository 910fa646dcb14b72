import { toastText } from './toast';

test.each([
  [undefined, ''],
  [0, '0'],
  [false, 'false'],
  [new Error('Offline'), 'Offline'],
  [{ message: '', error: 'Hidden' }, ''],
  [{ error: {}, data: { message: 'Hidden' } }, ''],
  [{ data: { message: 'Out of stock' } }, 'Out of stock'],
  [['Hidden'], ''],
])('%j is shown as "%s"', (value, text) => {
  expect(toastText(value)).toBe(text);
});
