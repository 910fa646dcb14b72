import { createAccountStore } from './createAccountStore';
import { isUnderWay, keyOfWhat, type What } from './underWay';

export interface Typed {
  fields: Readonly<Record<string, unknown>>;
  /** Sending it has failed. */
  isUnsent: boolean;
  /** With this. */
  error?: unknown;
}

/** What this member typed into forms, by what is sent from them. Read it through `useTyped`. */
export const typedTexts = createAccountStore<Readonly<Partial<Record<string, Typed>>>>(() => ({}));

function edit(what: What, change: (typed: Typed | undefined) => Typed | undefined) {
  const key = keyOfWhat(what);
  typedTexts.update((all) => ({ ...all, [key]: change(all[key]) }));
}

export const setTyped = (what: What, field: string, value: unknown) =>
  edit(what, (typed) => ({ isUnsent: false, ...typed, fields: { ...typed?.fields, [field]: value } }));

/** Whether there is any text that the member will find again. */
export function noteUnsent(what: What, error?: unknown) {
  edit(what, (typed) => typed && { ...typed, isUnsent: true, error });
  return typedTexts.get()[keyOfWhat(what)] !== undefined;
}

/** Whether a form was left with a text that did not arrive. */
export const hasUnsentTexts = () => Object.values(typedTexts.get()).some((typed) => typed?.isUnsent);

/** A form that is still there goes on with what stands in it. One that was left, and opened anew, starts afresh. */
export const noteSent = (what: What, isStillThere: boolean) =>
  edit(what, (typed) =>
    typed && isStillThere ? { ...typed, isUnsent: false, error: undefined } : undefined,
  );

/** What the last sending of this text failed with, also when another form sent it that has been left. */
export const lastErrorOf = (what: What) => typedTexts.get()[keyOfWhat(what)]?.error;

/** The form was left: its text goes, unless it is on its way or did not arrive. Answers whether it stays. */
export function leaveTyped(what: What) {
  const stays = isUnderWay(what) || typedTexts.get()[keyOfWhat(what)]?.isUnsent === true;
  if (!stays) edit(what, () => undefined);
  return stays;
}
