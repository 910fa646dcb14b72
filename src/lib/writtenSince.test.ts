import { writtenSince } from './writtenSince';

test.each([
  ['No', 'No', ''],
  ['No', 'No  thanks', 'thanks'],
  ['No ', 'No thanks', 'thanks'],
  ['No', 'No❤️', '❤️'],
  ['No', 'Not today', 'Not today'],
  ['No', 'Yes', 'Yes'],
])('after "%s" went out, "%s" leaves "%s"', (sent, now, left) => expect(writtenSince(sent, now)).toBe(left));
