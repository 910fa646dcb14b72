import { isRecord } from '@/lib/read';

/** Chinese goes by either code. */
const TWINS: Record<string, string> = { cn: 'zh', zh: 'cn' };

/** A season's title in the app language: a text, or one for each language. */
export function pickTitle(value: unknown, language: string | undefined, fallback: string): string {
  const code = language ?? 'en';
  const title = isRecord(value)
    ? (value[code] ?? value[TWINS[code] ?? code] ?? value.en ?? Object.values(value)[0])
    : value;
  return (typeof title === 'string' && title.trim()) || fallback;
}
