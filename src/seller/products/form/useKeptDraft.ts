import { useEffect } from 'react';

import { createKeptEntries } from '@/core/store/createKeptEntries';
import { watchAccount } from '@/lib/accountChange';
import { isRecord, readRecord } from '@/lib/read';
import { noteKept, setTyped, type Typed, typedTexts } from '@/lib/typedTexts';
import { keyOfWhat, type What } from '@/lib/underWay';
import { useStore } from '@/lib/useStore';

import { startDraft } from './ProductDraft';

/** An earlier version may have kept fewer fields, and the phone may have dropped the picked files since. */
function readFields(json: unknown): Typed['fields'] {
  const { '': form, ...others } = readRecord(json);
  const opened = startDraft(undefined);
  const draft = { ...opened, ...readRecord(readRecord(form).draft), gallery: [] };
  return isRecord(form) ? { ...others, '': { opened, draft } } : others;
}

const drafts = createKeptEntries('productDrafts', readFields);

export const forgetDraft = (what: What) => drafts.set(keyOfWhat(what), undefined);

async function restore(what: What) {
  const key = keyOfWhat(what);
  const isSameMember = watchAccount();
  await drafts.load();
  const kept = drafts.get()[key];
  if (!kept || typedTexts.get()[key] || !isSameMember()) return;
  for (const [field, value] of Object.entries(kept)) setTyped(what, field, value);
}

/** Keeps what stands in the form once its seller `isPromised` so, until the product exists. */
export function useKeptDraft(what: What, isPromised: boolean) {
  const key = keyOfWhat(what);
  const fields = useStore(typedTexts, (all) => all[key]?.fields);

  useEffect(() => void restore(JSON.parse(key) as What), [key]);
  useEffect(() => {
    if (!fields || !(isPromised || drafts.get()[key])) return;
    drafts.set(key, fields);
    noteKept(JSON.parse(key) as What);
  }, [key, fields, isPromised]);
}
