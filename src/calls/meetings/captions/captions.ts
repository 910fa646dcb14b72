import { isRecord, parseJson, readId, readRecord, readText, type UnknownRecord } from '@/lib/read';

/** The transcription service's name in the room, and the topic that it writes on. */
export const CAPTIONS_IDENTITY = 'cq-captions';
export const CAPTION_TOPIC = 'cq-captions';

export const CAPTION_LANGS = [
  { code: 'it', label: 'Italiano', locale: 'it-IT' },
  { code: 'en', label: 'English', locale: 'en-US' },
  { code: 'es', label: 'Español', locale: 'es-ES' },
  { code: 'fr', label: 'Français', locale: 'fr-FR' },
  { code: 'ru', label: 'Русский', locale: 'ru-RU' },
  { code: 'hi', label: 'हिन्दी', locale: 'hi-IN' },
  { code: 'cn', label: '中文', locale: 'zh-CN' },
  { code: 'ar', label: 'العربية', locale: 'ar-SA' },
] as const;

export type CaptionLang = (typeof CAPTION_LANGS)[number]['code'];

export const readCaptionLang = (value: unknown): CaptionLang | undefined =>
  CAPTION_LANGS.find(({ code }) => code === value)?.code;

/** What somebody says, or that the service has begun or stopped listening. */
export interface CaptionMessage {
  type: 'interim' | 'final' | 'status';
  /** One sentence keeps its id while it grows. */
  id: string;
  name: string;
  text?: string;
  /** The language that is spoken, once it is known. */
  src?: string;
  /** Translations by language. */
  tr: UnknownRecord;
  speaker?: string;
  active: boolean;
}

export interface CaptionLine {
  id: string;
  name: string;
  text: string;
  /** Still being said, or in a language that nobody has recognised. */
  muted: boolean;
  italic: boolean;
}

const VERSION = 1;
const MAX_LINES = 2;
const TYPES = ['interim', 'final', 'status'] as const;

export function parseCaption(text: string): CaptionMessage | null {
  const message = parseJson(text);
  const type = isRecord(message) && TYPES.find((known) => known === message.type);
  if (!type || !isRecord(message) || message.v !== VERSION) return null;
  return {
    type,
    id: readId(message.id) ?? '',
    name: readText(message.name) ?? '',
    text: readText(message.text),
    src: readText(message.src),
    tr: readRecord(message.tr),
    speaker: readText(message.speaker),
    active: message.active === true,
  };
}

export const translationOf = ({ tr }: CaptionMessage, lang: CaptionLang) => readText(tr[lang]);

type Shown = Pick<CaptionLine, 'muted' | 'italic'> & { text?: string };

/** What a viewer of `lang` reads. Nothing for a sentence in another language that has no translation yet. */
function shownText(message: CaptionMessage, lang: CaptionLang): Shown | undefined {
  const { type, text, src } = message;
  if (type === 'interim') return src === lang ? { text, muted: true, italic: false } : undefined;
  const translation = translationOf(message, lang);
  if (translation) return { text: translation, muted: false, italic: false };
  if (src === lang) return { text, muted: false, italic: false };
  return src ? undefined : { text, muted: true, italic: true };
}

/** The lines after a message: at most two, where a sentence that grows stays in its place. */
export function applyCaption(
  lines: readonly CaptionLine[],
  message: CaptionMessage,
  lang: CaptionLang,
): readonly CaptionLine[] {
  const { type, id, name } = message;
  if (type === 'status') return lines;
  const shown = shownText(message, lang);
  if (!shown) return type === 'final' ? lines.filter((line) => line.id !== id) : lines;
  const { text } = shown;
  if (!text?.trim()) return lines;
  const next = { ...shown, text, id, name };
  const isKnown = lines.some((line) => line.id === id);
  return (isKnown ? lines.map((line) => (line.id === id ? next : line)) : [...lines, next]).slice(-MAX_LINES);
}
