/** "b" is bold, "u" underlined and "ub" both. */
export type Mark = 'b' | 'u' | 'ub';

interface Segment {
  text: string;
  mark?: Mark;
}

/**
 * Cuts a description into paragraphs at "{/n}", and those into spans such as "{/b}bold{/b}".
 * Marks do not nest, and one that closes nowhere or is not among `marks` stays as written.
 */
export function renderDescription(description: string, marks: readonly [Mark, ...Mark[]]): Segment[][] {
  const span = new RegExp(`\\{/(${marks.join('|')})\\}(.*?)\\{/\\1\\}`, 'g');

  return description.split('{/n}').map((paragraph) => {
    const segments: Segment[] = [];
    let end = 0;
    for (const match of paragraph.matchAll(span)) {
      const [whole, name, text = ''] = match;
      segments.push(
        { text: paragraph.slice(end, match.index) },
        { text, mark: marks.find((mark) => mark === name) },
      );
      end = match.index + whole.length;
    }
    return [...segments, { text: paragraph.slice(end) }].filter(({ text }) => text !== '');
  });
}
