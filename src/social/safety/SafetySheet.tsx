/*
 * Shows the steps of reporting or blocking in one sheet. useSafetyFlow holds the current mode and
 * the actions; the mode picks the title and the step, and the step gets the whole flow to move on
 * with.
 */
import { usePack } from '@/i18n/usePack';
import { Sheet } from '@/ui/overlays/Sheet';

import { safetyStrings } from './safetyStrings';
import { displayNameOf, type SafetyTarget } from './SafetyTarget';
import { BlockStep } from './steps/BlockStep';
import { MenuStep } from './steps/MenuStep';
import { ReportStep } from './steps/ReportStep';
import { ThanksStep } from './steps/ThanksStep';
import { useSafetyFlow, type SafetyCallbacks } from './useSafetyFlow';

/** Reports or blocks a member, or reports a group. It shows while it has a target, and starts afresh each time. */
export function SafetySheet({
  target,
  ...callbacks
}: SafetyCallbacks & { target: SafetyTarget | null | undefined }) {
  // Without a target the inner component is unmounted, and its flow state goes with it. That is
  // why the next opening begins anew.
  return target ? <OpenSheet target={target} {...callbacks} /> : null;
}

function OpenSheet({ target, ...callbacks }: SafetyCallbacks & { target: SafetyTarget }) {
  const strings = usePack(safetyStrings);
  const flow = useSafetyFlow(target, callbacks);
  const name = displayNameOf(target);
  const { title, Step } = {
    menu: { title: name, Step: MenuStep },
    report: { title: strings.safetyWhyReport, Step: ReportStep },
    confirmBlock: { title: `${strings.safetyBlockQuestion} ${name}?`, Step: BlockStep },
    done: { title: strings.safetyThanks, Step: ThanksStep },
  }[flow.mode];

  return (
    <Sheet
      visible
      title={title}
      step={flow.mode}
      sending={flow.mode === 'report' ? flow.report : undefined}
      onClose={flow.close}
    >
      <Step flow={flow} />
    </Sheet>
  );
}
