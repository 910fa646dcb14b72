import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, type ReactNode } from 'react';

import type { FormLink, UnseenFailure } from '@/lib/createFormLink';
import { useDebouncedValue } from '@/lib/useDebouncedValue';
import { useNewest } from '@/lib/useNewest';
import type { Sending } from '@/lib/useSubmit';
import { Closing } from '@/ui/basics/Closing';
import { useSettleTyped } from '@/ui/inUse/useInUse';

import { FormWork } from './FormWork';
import { listOf } from './holdsWork';
import { tellUnseenFailure, tellUnseenSuccess } from './tellUnseen';

/** An answer that comes at once makes nothing flicker. */
const DIMMED_AFTER_MS = 300;

/** Several where a form can be deleted too, say. */
export type FormSending = Sending | readonly Sending[];

export const isSending = (sending?: FormSending) => listOf(sending).some(({ busy }) => busy);

interface Props {
  /** What the `useSubmit` or `usePayment` of the form gave. */
  sending?: FormSending;
  /** Closes it for another reason. */
  closed?: boolean;
  /** Names the form to a member who is elsewhere when sending it fails. */
  title?: string;
  /** Off while it slides away. */
  isShown?: boolean;
  children: ReactNode;
}

/**
 * Closes everything in it while that is on its way, and lets the answer find the member. `BrandScreen` and `Sheet` are
 * forms themselves once they get `sending`.
 */
export function Form({ sending, closed, title, isShown = true, children }: Props) {
  const around = use(Closing);
  const sendings = listOf(sending);
  const newest = useNewest(sendings);
  const isClosed = Boolean(closed || around?.isClosed || isSending(sending));
  const isDimmed = useDebouncedValue(isClosed, DIMMED_AFTER_MS) && isClosed;
  const canLeave = sending !== undefined && !closed;
  const isBusy = () => (around?.isBusy() ?? false) || newest().some(({ form }) => form.isBusy());

  const isForm = closed !== undefined || around !== undefined || sending !== undefined;

  return (
    <Closing value={isForm ? { isClosed, isDimmed, canLeave, isBusy } : undefined}>
      {sendings.map(({ form }, place) => (
        <Place key={place} form={form} title={title} isShown={isShown} />
      ))}
      {sendings.length > 0 && <FormWork sending={sendings} />}
      {children}
    </Closing>
  );
}

/** Tells what is sent where its form stands. */
function Place({ form, title, isShown }: { form: FormLink; title?: string; isShown: boolean }) {
  const navigation = use(NavigationContext);
  const tellFailure = useEffectEvent((failure: UnseenFailure) => tellUnseenFailure(failure, title));
  const tellSuccess = useEffectEvent(() => tellUnseenSuccess(title));
  const settle = useEffectEvent(useSettleTyped());

  useEffect(() => {
    if (!isShown) return undefined;
    const isInView = () => navigation?.isFocused() ?? true;
    const hide = form.show({
      isInView,
      tellFailure: (failure) => tellFailure(failure),
      tellSuccess: () => tellSuccess(),
      settle: () => settle(),
    });
    const stopWatching = navigation?.addListener('focus', form.onReturn);
    return () => {
      hide();
      stopWatching?.();
    };
  }, [form, isShown, navigation]);

  return null;
}
