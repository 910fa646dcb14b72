/*
 * Words the typing label: empty for nobody, and generic unless names are wanted and every typer
 * has one.
 */
import { fill } from '@/i18n/fill';
import type { Strings } from '@/i18n/mainStrings';

import type { Typer } from './typers';

export function typingLabel(typers: readonly Typer[], strings: Strings, named: boolean): string {
  if (typers.length === 0) return '';
  const names = typers.map(({ username }) => username);
  if (!named || !names.every(Boolean)) return strings.tyGeneric;

  const [a = '', b = ''] = names;
  // One or two names pick their own template, and more fall through to `tyMany`. Four names give
  // the first one and n = 3.
  return fill([strings.tyOne, strings.tyTwo][names.length - 1] ?? strings.tyMany, {
    a,
    b,
    n: names.length - 1,
  });
}
