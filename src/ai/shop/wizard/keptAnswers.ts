import { mapValues } from 'es-toolkit';

import type { AiShopMode } from '@/ai/shop/client/AiStoreDraft';
import type { AiStorePdf } from '@/ai/shop/client/ZibboAi';
import { createKeptEntries } from '@/core/store/createKeptEntries';
import { readId, readIfRecord, readList, readNumber, readOneOf, readRecord, readText } from '@/lib/read';
import { noteUnsent, setTyped } from '@/lib/typedTexts';

/** There is one store in the making at a time. */
export const NEW_STORE = ['ai-store'];

interface Interview {
  mode: AiShopMode;
  answers: Readonly<Record<string, string>>;
  photos: readonly string[];
  pdf?: AiStorePdf;
}

/** What the seller has answered for each store that is being made. A generation takes minutes, and may fail. */
const interviews = createKeptEntries('aiStoreAnswers', (json) =>
  readIfRecord(json, ({ mode, answers, photos, pdf }): Interview | undefined => {
    const known = readOneOf(mode, ['interview', 'photos', 'link', 'pdf']);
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

export const keepAnswers = (draftId: string, interview: Interview) => interviews.set(draftId, interview);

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
