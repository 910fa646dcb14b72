import { isolateHandles } from './isolateHandles';

export type PlaceholderValues = Readonly<Record<string, string | number>>;

export const PLACEHOLDER = /\{\{(\w+)\}\}|\{(\w+)\}/g;

/**
 * Fills the "{name}" and "{{name}}" placeholders of a text; one without a value stays as written.
 * It makes a single pass, so braces in a member's own words are never filled in turn.
 */
export function fill(text: string, values: PlaceholderValues = {}): string {
  return isolateHandles(text).replace(PLACEHOLDER, (placeholder, double?: string, single?: string) => {
    const name = double ?? single ?? '';
    return Object.hasOwn(values, name) ? String(values[name]) : placeholder;
  });
}
