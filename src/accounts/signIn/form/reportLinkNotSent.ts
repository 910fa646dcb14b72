/*
 * Tracks a failed link request, with the failure's message overriding any `error` in `props`, then
 * tells the member in a toast.
 */
import { track } from '@/config/analytics/track';
import { readFailure } from '@/core/http/readFailure';
import { getStrings } from '@/i18n/useStrings';
import { toast } from '@/ui/toast';

export function reportLinkNotSent(event: string, error: unknown, props?: object) {
  track(event, { ...props, error: readFailure(error).message });
  toast.show(getStrings().entryCouldNotSend);
}
