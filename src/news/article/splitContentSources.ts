import { getURLFromString } from '@/core/links/getURLFromString';

export interface Source {
  /** May be empty. */
  label: string;
  url: string;
  host: string;
}

const ADDRESS = /https?:\/\/\S/i;
const MAX_LABEL_LENGTH = 80;

const isLabel = (text: string) => text.length <= MAX_LABEL_LENGTH;

/** The source that a line ends with: "Agency — https://agency.example/1". */
function readSource(line: string): Source | undefined {
  const text = line.trimEnd();
  const start = Math.max(text.lastIndexOf('http://'), text.lastIndexOf('https://'));
  const end = text.slice(Math.max(start, 0));
  // The full stop of a sentence is no part of its address.
  const url = /\s/.test(end) ? '' : getURLFromString(end);
  if (start < 0 || !url) return undefined;
  return {
    url,
    label: text
      .slice(0, start)
      .trimEnd()
      .replace(/[—–\-:·|(]+$/, '')
      .trim(),
    host: url.replace(/^https?:\/\/(?:www\.)?/, '').split('/')[0]!,
  };
}

/**
 * An article's last lines that hold web addresses are its sources. A line that names none stays in the text. So does a
 * whole sentence, and its address is listed without a label.
 */
export function splitContentSources(content: string): { body: string; sources: Source[] } {
  const lines = content.split(/\r?\n/);
  const isPartOfBlock = (line: string) => !line.trim() || ADDRESS.test(line);
  const end = lines.findLastIndex((line) => !isPartOfBlock(line)) + 1;
  const block = lines.slice(end).map((line) => ({ line, source: readSource(line) }));
  const texts = block.filter(({ source }) => !source || !isLabel(source.label));

  return {
    body: [...lines.slice(0, end), ...texts.map(({ line }) => line)].join('\n').trim(),
    sources: block.flatMap(({ source }) =>
      source ? { ...source, label: isLabel(source.label) ? source.label : '' } : [],
    ),
  };
}
