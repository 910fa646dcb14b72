import { getStrings } from '@/i18n/useStrings';
import { clipboard } from '@/platform/clipboard';
import { toast } from '@/ui/toast';

/** Says `confirmation` only once the text really is on the clipboard. */
export function copyWithToast(text: string, confirmation = getStrings().copied): void {
  clipboard.write(text).then(
    () => toast.show(confirmation),
    () => toast.show(getStrings().somethingWentWrong),
  );
}
