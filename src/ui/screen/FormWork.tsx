import { NavigationRouteContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent } from 'react';

import { OwnWindow } from '@/navigation/openWindows';

import { AskOnBack } from './AskOnBack';
import type { FormSending } from './Form';
import { holdsWork } from './holdsWork';
import { InnerForms } from './InnerForms';
import { WorkInUse } from './WorkInUse';

/**
 * The member is asked before what `useTyped` holds for these goes with its screen. A `Form` has it. Where the text outlives
 * that, as under one of several tabs, it stands beside them, too.
 */
export function FormWork({ sending }: { sending: FormSending }) {
  const inSheet = use(InnerForms);
  // A sheet has a way out of its own, and asks there.
  const isInWindow = use(OwnWindow) !== undefined;
  const isOnScreen = use(NavigationRouteContext) !== undefined && !isInWindow;
  const hasWork = () => holdsWork(sending);
  const hasWorkNow = useEffectEvent(hasWork);

  useEffect(() => {
    const ask = () => hasWorkNow();
    inSheet?.add(ask);
    return () => void inSheet?.delete(ask);
  }, [inSheet]);

  return (
    <>
      <WorkInUse hasWork={hasWork} />
      {isOnScreen && <AskOnBack hasWork={hasWork} />}
    </>
  );
}
