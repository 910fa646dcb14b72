/*
 * Puts the schedule form into a sheet, fills in the default texts and remembers the last chosen
 * zone between openings.
 */
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { composeStrings } from '@/social/compose/composeStrings';
import { Sheet } from '@/ui/overlays/Sheet';

import { ScheduleForm } from './ScheduleForm';

interface Props {
  visible: boolean;
  onClose: () => void;
  /** Gets an instant in the future, as UTC text. */
  onSelectDateTime: (instant: string) => void;
  title?: string;
  confirmTitle?: string;
  /** The instant to start from; otherwise an hour from now. */
  initial?: string;
}

export function ScheduleSheet({ visible, onClose, onSelectDateTime, title, confirmTitle, initial }: Props) {
  const strings = usePack(composeStrings);
  // Kept above the form, so that the choice outlasts a form that is mounted anew. Undefined stands
  // for the phone's own zone.
  const [lastZone, setLastZone] = useState<number>();

  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      eyebrow="Corvanta · Fennik"
      title={title ?? strings.schedule_your_post}
    >
      <ScheduleForm
        initial={initial}
        lastZone={lastZone}
        onZoneChange={setLastZone}
        confirmTitle={confirmTitle ?? strings.schedule}
        onCancel={onClose}
        onConfirm={(instant) => {
          // Closes first, so whatever the caller does with the instant, such as opening something
          // else, comes after the closing and is not undone by it.
          onClose();
          onSelectDateTime(instant);
        }}
      />
    </Sheet>
  );
}
