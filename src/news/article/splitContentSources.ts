export interface Source {
  /** May be empty. */
  label: string;
  url: string;
  host: string;
}

const ADDRESS = /https?:\/\/\S/i;

/** The source that a line ends with: "Agency — https://agency.example/1". */
function readSource(line: string): Source | undefined {
  const text = line.trimEnd();
  const start = Math.max(text.lastIndexOf('http://'), text.lastIndexOf('https://'));
  const url = text.slice(Math.max(start, 0));
  if (start < 0 || !/^https?:\/\/\S+$/.test(url)) return undefined;
  return {
    url,
    label: text
      .slice(0, start)
      .trimEnd()
      .replace(/[—–\-:·|]+$/, '')
      .trim(),
    host: url.replace(/^https?:\/\/(?:www\.)?/, '').split('/')[0]!,
  };
}

/** An article's last lines that hold web addresses are its sources. A line that names none stays in the text. */
export function splitContentSources(content: string): { body: string; sources: Source[] } {
  const lines = content.split(/\r?\n/);
  const isPartOfBlock = (line: string) => !line.trim() || ADDRESS.test(line);
  const end = lines.findLastIndex((line) => !isPartOfBlock(line)) + 1;
  const block = lines.slice(end).map((line) => ({ line, source: readSource(line) }));

  return {
    body: [...lines.slice(0, end), ...block.flatMap(({ line, source }) => (source ? [] : [line]))]
      .join('\n')
      .trim(),
    sources: block.flatMap(({ source }) => source ?? []),
  };
}
