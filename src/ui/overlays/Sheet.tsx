import { useState } from 'react';

import { Form, type FormSending } from '@/ui/screen/Form';
import { InnerForms } from '@/ui/screen/InnerForms';
import { leaveWork } from '@/ui/screen/leaveForm';

import { Overlay, type OverlayProps } from './Overlay';
import { SheetPanel, type SheetPanelProps } from './SheetPanel';
import type { Timing } from './usePresence';

const SLIDE: Timing = { enterMs: 280, exitMs: 220 };

export interface SheetProps extends OverlayProps, SheetPanelProps {
  timing?: Timing;
  /** Names a sheet that shows no title. */
  label?: string;
  /** Off where a stray tap would throw away what was typed. */
  closeOnBackdrop?: boolean;
  /** Wants an answer: only a drag or one of its own buttons closes it. */
  insistent?: boolean;
  /** For a form: what its `useSubmit` or `usePayment` gave. While it is on its way, the sheet can only be closed. */
  sending?: FormSending;
  /** As `sending`, but the sheet stays until the answer is there, whatever the member does. */
  busy?: boolean;
}

/**
 * The one bottom sheet. It never hides itself: a drag, the backdrop and the back button call `onClose`.
 * Its content is mounted only while it shows. To open a sheet over another, draw it among that one's children.
 */
export function Sheet({
  visible,
  onBack,
  onHidden,
  timing = SLIDE,
  closeOnBackdrop,
  insistent,
  sending,
  busy,
  label,
  onClose,
  ...panel
}: SheetProps) {
  const name = label ?? panel.title ?? panel.eyebrow;
  const [forms] = useState(() => new Set<() => boolean>());
  const hasWork = () => Array.from(forms).some((hasFormWork) => hasFormWork());
  const close = onClose && (() => leaveWork(hasWork(), onClose));
  return (
    <Overlay
      visible={visible}
      onClose={insistent || busy ? undefined : close}
      onBack={busy ? undefined : onBack}
      onHidden={onHidden}
      timing={timing}
      closeOnBackdrop={closeOnBackdrop}
      label={name}
    >
      {(progress) => (
        <InnerForms value={forms}>
          <Form sending={sending} closed={busy} title={name} isShown={visible}>
            <SheetPanel {...panel} onClose={close} busy={busy} progress={progress} />
          </Form>
        </InnerForms>
      )}
    </Overlay>
  );
}
