import { getStrings } from '@/i18n/useStrings';
import { clipboard } from '@/platform/clipboard';
import { toast } from '@/ui/toast';

/** Says `confirmation` only once the text really is on the clipboard. */
export function copyWithToast(
  text: string,
  confirmation = getStrings().copied,
  failure = getStrings().somethingWentWrong,
): void {
  clipboard.write(text).then(
    () => toast.show(confirmation),
    () => toast.show(failure),
  );
}
