/*
 * Runs one pass through the questions of a mode: it keeps the position, the typed answers, the
 * uploaded photos and PDF, and one error text that they share. A typed answer goes through a
 * check, is stored and moves the position on. Photos and the PDF are uploaded as soon as they are
 * picked, so what is kept of them is what the upload gave back.
 */
import { useState } from 'react';

import type { AiShopMode } from '@/ai/shop/client/AiStoreDraft';
import type { AiStoreStatus } from '@/ai/shop/client/AiStoreStatus';
import { type AiStorePdf, ZibboAi } from '@/ai/shop/client/ZibboAi';
import { zibboAiError } from '@/ai/shop/client/zibboAiError';
import { pickPhotos, uploadPhoto } from '@/ai/shop/uploadPhoto';
import { zibboAiStrings } from '@/ai/shop/zibboAiStrings';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useIsMounted } from '@/lib/useIsMounted';
import { useSubmit } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';
import { pickers } from '@/platform/pickers';

import { NEW_STORE } from './keptAnswers';
import { isWebAddress, QUESTIONS_BY_MODE } from './questions';

export const MAX_PHOTOS = 8;
const BYTES_PER_MB = 1024 * 1024;

/** The questions of one mode and the seller's answers. They outlive the mode only when the store was not made. */
export function useInterview(mode: AiShopMode, { pdf: limits }: AiStoreStatus) {
  const strings = usePack(zibboAiStrings);
  const questions = QUESTIONS_BY_MODE[mode];
  const [position, setPosition] = useState(0);
  // The mode is part of each name, as in "link answers", so a key that two modes share, such as
  // notes, has an answer in each.
  const [answers, setAnswers] = useTyped<Record<string, string>>(NEW_STORE, {}, `${mode} answers`);
  const [photos, setPhotos] = useTyped<readonly string[]>(NEW_STORE, [], `${mode} photos`);
  const [pdf, setPdf] = useTyped<AiStorePdf | undefined>(NEW_STORE, undefined, `${mode} pdf`);
  const isMounted = useIsMounted();
  const [errorText, setErrorText] = useState<string>();
  // Undefined past the last question: link has four, so at position 4 both type and answer do
  // nothing.
  const question = questions[position];

  function move(step: 1 | -1) {
    setErrorText(undefined);
    // From the question that was answered, so that a double tap skips none.
    setPosition(position + step);
  }

  // Builds on the newest answers rather than on those of this render, so that updates in quick
  // succession do not undo one another.
  const type = (text: string) => question && setAnswers((now) => ({ ...now, [question.key]: text }));

  function answer(typed: string) {
    if (!question) return;
    const text = typed.trim();
    // An optional question lets an empty answer through, which is stored as such. Photos and PDF
    // are not typed, so they are left through next, which checks nothing.
    if (question.required && !text) return;
    if (question.key === 'url' && !isWebAddress(text)) {
      setErrorText(strings.urlError);
      return;
    }
    type(text);
    move(1);
  }

  const showFailure = (error: unknown) => setErrorText(zibboAiError(error, strings, limits));

  const addPhotos = useSubmit(async () => {
    // Asks only for as many as still fit: with six photos kept, two.
    const picked = await pickPhotos(MAX_PHOTOS - photos.length);
    setErrorText(undefined);
    // One upload after another keeps the order of picking. When one fails the rest are not tried,
    // but those before it stay.
    for (const photo of picked) {
      const url = await uploadPhoto(photo);
      // The list may have changed during the upload, for example by a removal, so the address is
      // added to the newest one and the limit applied again.
      if (isMounted()) setPhotos((now) => [...now, url].slice(0, MAX_PHOTOS));
    }
  }, showFailure);

  const choosePdf = useSubmit(async () => {
    const picked = await pickers
      .pickDocuments({ mimeTypes: ['application/pdf'] })
      .catch(() => 'failed' as const);
    // A failed pick shows an error, while a pick without a file ends quietly and leaves an earlier
    // PDF in place.
    const file = picked === 'failed' ? undefined : picked?.[0];
    if (picked === 'failed') setErrorText(strings.errPdfInvalid);
    if (!file) return;
    // A file of unknown size counts as 0 and goes on to the upload. With a limit of 10 MB, exactly
    // 10,485,760 bytes still pass.
    if ((file.size ?? 0) > limits.maxMb * BYTES_PER_MB) {
      setErrorText(fill(strings.errPdfTooBig, { mb: limits.maxMb }));
      return;
    }
    setErrorText(undefined);
    const uploaded = await ZibboAi.uploadPdf(file);
    if (isMounted()) setPdf(uploaded);
  }, showFailure);

  return {
    questions,
    question,
    position,
    answers,
    photos,
    pdf,
    errorText,
    uploading: addPhotos.busy || choosePdf.busy,
    type,
    answer,
    next: () => move(1),
    back: () => move(-1),
    addPhotos: addPhotos.submit,
    removePhoto: (url: string) => setPhotos((now) => now.filter((other) => other !== url)),
    choosePdf: choosePdf.submit,
  };
}

export type InterviewState = ReturnType<typeof useInterview>;
