/*
 * Checks what one message does to the lines of an Italian reader, and which texts the parser
 * refuses. Every case in the table starts from a single unfinished line and sends a message with
 * the same id, so a message that is passed over leaves 'Hel' standing.
 */
import { applyCaption, type CaptionLine, parseCaption } from './captions';

/**
 * The id goes out as the number 1 and has to come back as '1' to match `SHOWN`.
 */
const message = (fields: object) => {
  const parsed = parseCaption(JSON.stringify({ v: 1, type: 'final', id: 1, text: 'Hello', ...fields }));
  if (!parsed) throw new Error('Not a caption');
  return parsed;
};
const SHOWN: CaptionLine = { id: '1', name: '', text: 'Hel', muted: true, italic: false };

it.each<[string, object, object[]]>([
  ['a translation', { src: 'en', tr: { it: 'Ciao' } }, [{ text: 'Ciao', muted: false, italic: false }]],
  ['the viewer’s own language', { src: 'it' }, [{ text: 'Hello', muted: false }]],
  ['an unknown language', {}, [{ text: 'Hello', muted: true, italic: true }]],
  ['a known one without a translation', { src: 'en' }, []],
  ['a partial sentence', { type: 'interim', src: 'it', text: 'Hell' }, [{ text: 'Hell', muted: true }]],
  ['a partial one in another language', { type: 'interim', src: 'en', text: 'X' }, [{ text: 'Hel' }]],
  ['nothing but blanks', { src: 'it', text: ' ' }, [{ text: 'Hel' }]],
])('shows %s in the place of the sentence so far', (_, fields, lines) => {
  expect(applyCaption([SHOWN], message(fields), 'it')).toMatchObject(lines);
  expect(applyCaption([SHOWN], message(fields), 'it')).toHaveLength(lines.length);
});

it('keeps two sentences, and refuses other formats', () => {
  // Lines '1' and '2' with a new 3 make three, and the oldest falls out.
  const two = [SHOWN, { ...SHOWN, id: '2' }];
  expect(applyCaption(two, message({ id: 3, src: 'it' }), 'it').map(({ id }) => id)).toEqual(['2', '3']);
  for (const text of ['{', 'null', '{"v":2,"type":"final"}', '{"v":1,"type":"other"}'])
    expect(parseCaption(text)).toBeNull();
});
