import { createAccountStore } from './createAccountStore';
import { type ActsByPlace, isMuchChanged, noteAct } from './isMuchChanged';
import { isUnderWay, keyOfWhat, type What } from './underWay';

export interface Typed {
  fields: Readonly<Record<string, unknown>>;
  /** What stood in them before, or when they were last saved. */
  before?: Readonly<Record<string, unknown>>;
  /** When the member changed what. */
  acts?: ActsByPlace;
  /** Sending it has failed. */
  isUnsent: boolean;
}

/** What this member typed into forms, by what is sent from them. Read it through `useTyped`. */
export const typedTexts = createAccountStore<Readonly<Partial<Record<string, Typed>>>>(() => ({}));

const lastErrors = createAccountStore(() => new Map<string, unknown>());

/** What sending this failed with, also when it was another form that has been left. Nothing once it was sent. */
export const lastErrorOf = (what: What) => lastErrors.get().get(keyOfWhat(what));

function edit(what: What, change: (typed: Typed | undefined) => Typed | undefined) {
  const key = keyOfWhat(what);
  typedTexts.update((all) => ({ ...all, [key]: change(all[key]) }));
}

/** With what stood there `before` the member changed it. What comes without that is kept elsewhere, or not their work. */
export const setTyped = (what: What, field: string, value: unknown, change?: { before: unknown }) =>
  edit(what, (typed) => {
    const { fields = {}, before, acts = {} } = typed ?? {};
    const next = { isUnsent: false, ...typed, fields: { ...fields, [field]: value } };
    if (!change) return next;
    const last = field in fields ? fields[field] : change.before;
    return {
      ...next,
      before: { ...before, [field]: change.before },
      acts: noteAct(acts, { place: field, before: change.before, last, now: value }),
    };
  });

/** Where a form's `useAtStake` notes what does not come back with its texts. */
export const atStakeIn = (what: What): What => [...what, 'at stake'];

/** What stands there is kept elsewhere from now on, so that leaving the form loses nothing. */
export function noteKept(what: What) {
  for (const kept of [what, atStakeIn(what)])
    edit(kept, (typed) => typed && { ...typed, before: typed.fields });
}

/** Whether leaving the form throws away more than a word or two. */
export function hasWorkToLose(what: What) {
  if (isUnderWay(what)) return false;
  const lost = [what, atStakeIn(what)].flatMap((part) => {
    const typed = typedTexts.get()[keyOfWhat(part)];
    return typed && !typed.isUnsent ? [typed] : [];
  });
  const fields = lost.flatMap(({ fields, before = {} }) =>
    Object.keys(before).map((place) => ({ place, before: before[place], now: fields[place] })),
  );
  return isMuchChanged(fields, Object.assign({}, ...lost.map(({ acts }) => acts)) as ActsByPlace);
}

/** Whether there is any text that the member will find again. */
export function noteUnsent(what: What, error?: unknown) {
  lastErrors.get().set(keyOfWhat(what), error);
  edit(what, (typed) => typed && { ...typed, isUnsent: true });
  return typedTexts.get()[keyOfWhat(what)] !== undefined;
}

/** Whether a form was left with a text that did not arrive. */
export const hasUnsentTexts = () => Object.values(typedTexts.get()).some((typed) => typed?.isUnsent);

/** A form that is still there goes on with what stands in it. One that was left, and opened anew, starts afresh. */
export function noteSent(what: What, isStillThere: boolean) {
  lastErrors.get().delete(keyOfWhat(what));
  noteKept(atStakeIn(what));
  edit(what, (typed) =>
    typed && isStillThere ? { ...typed, before: typed.fields, isUnsent: false } : undefined,
  );
}

/** The form was left: its text goes, unless it is on its way or did not arrive. Answers whether it stays. */
export function leaveTyped(what: What) {
  const stays = isUnderWay(what) || typedTexts.get()[keyOfWhat(what)]?.isUnsent === true;
  if (!stays) edit(what, () => undefined);
  return stays;
}
