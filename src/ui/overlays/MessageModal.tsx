import type { ComponentProps } from 'react';

import { ConfirmModal } from './ConfirmModal';

type Props = Omit<ComponentProps<typeof ConfirmModal>, 'noTitle' | 'onPressNo' | 'hideNo'>;

/** A message with one button, opened through its handle. */
export function MessageModal(props: Props) {
  return <ConfirmModal {...props} hideNo />;
}
