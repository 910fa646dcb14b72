/*
 * Runs `writtenSince` over rows of sent text, present text and the rest that is expected.
 */
import { writtenSince } from './writtenSince';

// A blank or a change of script parts new text from old, as in "No❤️". Where a word or figure goes
// on, as in "20:30", the whole text stays.
test.each([
  ['No', 'No', ''],
  ['No', 'No  thanks', 'thanks'],
  ['No ', 'No thanks', 'thanks'],
  ['No', 'No❤️', '❤️'],
  ['No', 'Not today', 'Not today'],
  ['What', "What's up?", "What's up?"],
  ['20', '20:30', '20:30'],
  ['No', 'No, thanks', ', thanks'],
  ['好的', '好的谢谢', '谢谢'],
  ['好的', '好的3点见', '3点见'],
  ['好的', '好的OK', 'OK'],
  ['OK', 'OK好的', '好的'],
  ['ครับ', 'ครับ2โมง', '2โมง'],
  ['हाँ', 'हाँ जी', 'जी'],
  ['हाँ', 'हाँ,ठीक है', ',ठीक है'],
  ['Yes', 'Yes.Tomorrow', '.Tomorrow'],
  ['1', '1,000', '1,000'],
  ['है', 'हैं', 'हैं'],
  ['❤️', '❤️Thanks', 'Thanks'],
  ['No', 'Yes', 'Yes'],
])('after "%s" went out, "%s" leaves "%s"', (sent, now, left) => expect(writtenSince(sent, now)).toBe(left));
