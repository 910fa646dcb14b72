import { useIsFocused } from '@react-navigation/native';
import { omit } from 'es-toolkit';
import { useRef, useState } from 'react';

import { isRefusal } from '@/core/http/readFailure';
import { notifyExtrasChanged } from '@/family/extras/extrasChanges';
import { errorText, PARTNER_STATUSES } from '@/family/extras/extrasLabels';
import type { PersonRef } from '@/family/extras/PersonRef';
import { useExtras } from '@/family/extras/useExtras';
import { useFailureToast } from '@/family/extras/useFailureToast';
import type { Visibility } from '@/family/extras/Visibility';
import { changedFields } from '@/lib/ownChanges';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useSubmit } from '@/lib/useSubmit';
import { toast } from '@/ui/toast';

import type { RelationStatus } from './ProfileRelations';
import { getMyRelations } from './relationsApi';

export interface StatusForm {
  status: string;
  partner?: PersonRef;
  since: string;
  visibility: Visibility;
}

/** The forms of the page. */
type Part = 'status' | 'relative';

export const formOf = (stored: RelationStatus | undefined): StatusForm => ({
  status: stored?.status ?? '',
  partner: stored?.partner,
  since: stored?.since ?? '',
  visibility: stored?.visibility ?? 'followers',
});

/** What is sent of it. Only who has a partner has a date. */
export const sentOf = (form: StatusForm): StatusForm =>
  PARTNER_STATUSES.includes(form.status) ? form : { ...form, partner: undefined, since: '' };

interface Typed {
  round: number;
  opened: Partial<StatusForm>;
  form: StatusForm;
}

const withoutChanged = ({ opened, form }: Typed): Partial<StatusForm> =>
  omit(opened, Object.keys(changedFields(opened, sentOf(form))) as (keyof StatusForm)[]);

/** The member's relations, with what is typed about the status, and the one change that may run at a time. */
export function useRelationsEditor() {
  const pack = useExtras();
  // Each return to the screen and each saved status begins a round, in which the status form starts anew.
  const round = useRef(0);
  const relations = useLoad(['own'], async (signal) => {
    const askedIn = round.current;
    return { ...(await getMyRelations(signal)), round: askedIn };
  });
  const [typed, setTyped] = useState<Typed>();
  const { data } = relations;
  const stored = formOf(data?.status);
  const { opened, form } =
    typed && typed.round >= (data?.round ?? 0) ? typed : { opened: stored, form: stored };

  useOnReturn(useIsFocused(), () => {
    round.current += 1;
    return relations.reload();
  });
  const reload = useFailureToast(relations, (failure) => errorText(pack, failure));

  const [sent, setSent] = useState<Part>();
  const { submit: run, busy } = useSubmit(
    async (change: () => Promise<unknown>, success?: string, part?: Part) => {
      setSent(part);
      await change();
      if (success) toast.show(success);
      notifyExtrasChanged();
      if (part === 'status') round.current += 1;
      await reload();
    },
    (failure) => {
      toast.show(errorText(pack, failure));
      if (isRefusal(failure)) return;
      // Without an answer it may have been done, which the stored relations then show. What is taken back goes out again.
      setTyped((now) => now && { ...now, opened: withoutChanged(now) });
      void reload();
    },
  );

  return {
    relations,
    /** What the status form began with. */
    opened,
    form,
    setForm: (change: Partial<StatusForm>) =>
      setTyped({ round: data?.round ?? 0, opened, form: { ...form, ...change } }),
    /** Whether this form is on its way. The rest stays open. */
    isSending: (part: Part) => busy && sent === part,
    run,
    busy,
  };
}

export type RelationsEditor = ReturnType<typeof useRelationsEditor>;
