/*
 * Holds one translation and whether it is folded away, and derives the label, error and visible
 * text from them. A request fills `result`, and from then on `press` flips `isCollapsed` without
 * the server.
 */
import { useState } from 'react';

import { readFailure } from '@/core/http/readFailure';
import { usePack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import { postStrings } from '@/social/post/postStrings';

import { fetchTranslation, type PostTranslation, type TranslationTarget } from './fetchTranslation';

/** The first press asks the server; later ones only hide and show its answer. */
export function usePostTranslation(target: TranslationTarget) {
  const strings = usePack(postStrings);
  const [result, setResult] = useState<PostTranslation>();
  const [isCollapsed, setCollapsed] = useState(false);
  const { submit, busy, error } = useSubmit(async () => setResult(await fetchTranslation(target)));

  const isSame = result?.same ?? false;
  // An answer of `same` is kept but not shown, since it would repeat the original.
  const shown = isCollapsed || isSame ? undefined : result;

  function label() {
    // Busy comes first, so a retry reads as translating.
    if (busy) return strings.ptTranslating;
    if (isSame) return strings.ptSame;
    if (shown) return strings.ptShowOriginal;
    return target.commentId ? strings.ptTranslateComment : strings.ptTranslate;
  }

  const failure = readFailure(error).code?.includes('RATE_LIMIT')
    ? strings.ptRateLimit
    : strings.ptUnavailable;
  return {
    shown,
    busy,
    isSame,
    label: label(),
    errorText: error ? failure : undefined,
    // A failed request leaves `result` unset, so the next press asks again.
    press: () => (result ? setCollapsed(!isCollapsed) : submit()),
  };
}
