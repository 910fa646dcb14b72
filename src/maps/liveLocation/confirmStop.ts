import { getPack } from '@/i18n/usePack';
import { getStrings } from '@/i18n/useStrings';
import { showAlert } from '@/platform/alert';
import { confirmAlert } from '@/platform/confirmAlert';

import { stopSharing } from './liveSharing';
import { liveStrings } from './liveStrings';

export async function confirmStop(messageId: string): Promise<void> {
  const { llvStopConfirm, llvStop, llvStopError } = getPack(liveStrings);
  const isSure = await confirmAlert({
    title: llvStopConfirm,
    confirmText: llvStop,
    cancelText: getStrings().cancel,
    destructive: true,
  });
  if (isSure) await stopSharing(messageId).catch(() => showAlert({ title: llvStopError }));
}
