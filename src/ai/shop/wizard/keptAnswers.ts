import { mapKeys, mapValues } from 'es-toolkit';
import { useEffect, useRef } from 'react';

import type { AiShopMode } from '@/ai/shop/client/AiStoreDraft';
import type { AiStorePdf } from '@/ai/shop/client/ZibboAi';
import { createKeptEntries } from '@/core/store/createKeptEntries';
import { watchAccount } from '@/lib/accountChange';
import { readId, readIfRecord, readList, readNumber, readOneOf, readRecord, readText } from '@/lib/read';
import { noteUnsent, setTyped, typedTexts } from '@/lib/typedTexts';
import { keyOfWhat } from '@/lib/underWay';
import { ONCE } from '@/lib/useKeyedSource';
import { useLoad } from '@/lib/useLoad';
import { useStore } from '@/lib/useStore';

/** There is one store in the making at a time. */
export const NEW_STORE = ['ai-store'];

const MODES = ['interview', 'photos', 'link', 'pdf'] as const satisfies readonly AiShopMode[];

interface Interview {
  mode: AiShopMode;
  answers: Readonly<Record<string, string>>;
  photos: readonly string[];
  pdf?: AiStorePdf;
}

/**
 * What the seller has answered for each store that is being made, which takes minutes and may fail, and in each mode for the
 * one that is not begun yet.
 */
const interviews = createKeptEntries('aiStoreAnswers', (json) =>
  readIfRecord(json, ({ mode, answers, photos, pdf }): Interview | undefined => {
    const known = readOneOf(mode, MODES);
    return (
      known && {
        mode: known,
        answers: mapValues(readRecord(answers), (answer) => readText(answer) ?? ''),
        photos: readList(photos, readText),
        pdf: readIfRecord(pdf, ({ pdfKey, name, pages, sizeMb }) => ({
          pdfKey: readId(pdfKey) ?? '',
          name: readText(name) ?? '',
          pages: readNumber(pages),
          sizeMb: readNumber(sizeMb),
        })),
      }
    );
  }),
);

const notBegun = (mode: AiShopMode) => `not begun: ${mode}`;

export function keepAnswers(draftId: string, interview: Interview) {
  interviews.set(draftId, interview);
  interviews.set(notBegun(interview.mode), undefined);
}

export async function forgetAnswers(draftId: string) {
  await interviews.load();
  if (interviews.get()[draftId]) interviews.set(draftId, undefined);
}

/** Puts the answers back into the interview, as after a start that did not arrive. */
export async function giveBackAnswers(draftId: string) {
  await interviews.load();
  const interview = interviews.get()[draftId];
  if (!interview) return;
  const { mode, ...fields } = interview;
  for (const [field, value] of Object.entries(fields)) setTyped(NEW_STORE, `${mode} ${field}`, value);
  noteUnsent(NEW_STORE);
}

const typedNow = () => typedTexts.get()[keyOfWhat(NEW_STORE)]?.fields;

/** After the end of the app. Whatever else stands there is newer. */
async function restoreAnswers() {
  await interviews.load();
  if (!typedNow()) await Promise.all(MODES.map((mode) => giveBackAnswers(notBegun(mode))));
}

/**
 * Keeps what is answered in `mode` over the end of the app, for as long as the interview itself does. Answers whether what
 * was kept before is there.
 */
export function useKeptAnswers(mode: AiShopMode | undefined): boolean {
  const { data: isRestored = false } = useLoad([ONCE, 'answers of a new store'], () =>
    restoreAnswers().then(() => true),
  );
  const typed = useStore(typedTexts, (all) => all[keyOfWhat(NEW_STORE)]?.fields);
  // A switch of the account empties the form, too.
  const isTheirs = useRef((): boolean => false);

  useEffect(() => {
    if (mode && typed) {
      isTheirs.current = watchAccount();
      const { answers = {}, photos = [], pdf } = mapKeys(typed, (_, field) => field.replace(`${mode} `, ''));
      interviews.set(notBegun(mode), { mode, answers, photos, pdf } as Interview);
    } else if (!mode && !typed && isTheirs.current()) {
      isTheirs.current = () => false;
      for (const left of MODES) interviews.set(notBegun(left), undefined);
    }
  }, [mode, typed]);

  return isRestored;
}
