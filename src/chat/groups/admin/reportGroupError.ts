import { chatPermError, errCode } from '@/chat/core/chatErrors';
import { getStrings } from '@/i18n/useStrings';
import { toast } from '@/ui/toast';

/** Why the server refused an act of administration. */
export function reportGroupError(error: unknown): void {
  const strings = getStrings();
  toast.show(chatPermError(errCode(error), strings) ?? strings.chatSettingFailed);
}
